import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import { colors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Button } from '@/core/widgets/Button';
import { DetailCard } from '@/core/widgets/DetailRows';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { noEffect } from '../noEffect';
import { sampleAmount } from './TotalPayable';

const orderId = 'Z2070001.J3587370987';

/** The last step of a mock payment. Only the system's back key leaves it. */
export function InvoicePrint() {
  const [openedAt] = useState(() => formatDateTimeF('datetime', new Date(), 'DD-MMM-YYYY hh:mm'));
  return (
    <ScreenBody
      header={null}
      scroll
      footer={
        <>
          <Button kind="outline" title="HOME" onPress={noEffect} />
          <Button kind="outline" title="PRINT" onPress={noEffect} />
        </>
      }
    >
      <View style={styles.result}>
        <Icon name="checkmark-circle-sharp" size={100} color={colors.good} />
        <Text role="heading" variant="figure" tone="good">
          Payment Success
        </Text>
        <Text variant="display">{sampleAmount}</Text>
      </View>
      <DetailCard
        rows={[
          ['ORDER ID', orderId],
          ['TIME', openedAt],
        ]}
      />
      <Button title="View Order Details" onPress={noEffect} />
      <Button kind="text" title="Send Invoice" onPress={noEffect} />
    </ScreenBody>
  );
}

const styles = StyleSheet.create({
  result: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(3) },
});
