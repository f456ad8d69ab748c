import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { DetailRows } from '@/core/widgets/DetailRows';
import { Text } from '@/core/widgets/Text';
import { CustomerFields } from './CustomerFields';
import { customerOf, detailRows, orNA, type StoreLOSRecord, storeLOSRecord, updateBody } from './missedSale';

const title = 'Missed sale details';

const loadSale = (guid: string) => get('get_store_los_by_id', guid, envelope(storeLOSRecord));

/** One missed sale, with a form for correcting the customer's details. */
export function MissedSaleDetails({ route }: ScreenProps<'BPMAdminLOSDetails'>) {
  const { data, isLoading, message, reload } = useRequest(loadSale, route.params.guid_id);
  // A reload follows an update, which has made the loaded record stale.
  if (data && !isLoading && !message) return <LoadedSale sale={data} onUpdated={reload} />;
  return (
    <Screen title={title}>
      <LoadingOrError message={message} onRetry={reload} />
    </Screen>
  );
}

function LoadedSale({ sale, onUpdated }: { sale: StoreLOSRecord; onUpdated: () => void }) {
  const [customer, setCustomer] = useState(() => customerOf(sale));
  const { busy, submit } = useSubmit();

  const update = async () => {
    const { outcome } = await perform('store_los_update', updateBody(sale, customer), {
      done: 'Updated successfully!',
      failed: 'Failed to update!',
    });
    if (outcome === 'done') onUpdated();
  };

  return (
    <Screen title={title} scroll footer={<Button title="Update" busy={busy} onPress={() => submit(update)} />}>
      <View style={styles.summary}>
        <Text tone="onBrandSoft">Store code : {orNA(sale.store_code)}</Text>
        <Text variant="heading" tone="onBrand">
          Missed sale price : {orNA(sale.los_price)}
        </Text>
      </View>
      <Card title="DETAILS">
        <DetailRows rows={detailRows(sale)} />
      </Card>
      <Card title="DETAILS UPDATE">
        <CustomerFields customer={customer} onChange={setCustomer} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space(1), padding: space(4), borderRadius: radius.card, backgroundColor: colors.brand },
});
