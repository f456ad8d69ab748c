import { StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import type { BillLine } from '@/core/session/posLines';
import { usePOSVariables } from '@/core/session/variables';
import { space } from '@/core/theme';
import { times } from '@/core/values/money';
import { GetRoundOffValue } from '@/core/values/numbers';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Message } from '@/core/widgets/Message';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';

/** The lines of the bill on the device. No screen adds any: sales use the customer's cart on the backend. */
export function POSCart({ route }: ScreenProps<'POSCart'>) {
  const bill = usePOSVariables((pos) => pos.POSCartItemsData);
  const lines = route.params?.params?.flag === 'return' ? [] : bill;
  return (
    <Screen
      scroll
      title={`Bill Items(${lines.length})`}
      footer={<Button title="PAYMENT SUMMARY" onPress={() => go('POSPlaceOrder')} />}
    >
      {lines.map((line) => (
        <POSBillItemRow key={line.guid_id} line={line} />
      ))}
      {lines.length === 0 ? <Message icon="receipt-outline" text="The bill has no items" /> : null}
    </Screen>
  );
}

/** A line can't be changed, so its buttons are disabled. */
const fixed = { disabled: true, onPress() {} };

function POSBillItemRow({ line }: { line: BillLine }) {
  const { the_sku_image, selling_price, discount, quantity } = line;
  return (
    <Card style={styles.row}>
      {the_sku_image ? <Picture uri={the_sku_image} size={80} fit="contain" /> : null}
      <View style={styles.texts}>
        <Text variant="title">{line.the_sku_name}</Text>
        <Fact label="SKU:" value={line.the_sku} />
        <Text>{`${GetRoundOffValue(selling_price)} (${discount} disc)`}</Text>
        <Fact strong label="Total:" value={selling_price} />
        {discount > 0 ? <Text tone="good">{`You saved ${times(discount, quantity)}`}</Text> : null}
        <View style={styles.buttons}>
          <Button {...fixed} kind="outline" icon="chevron-down" title={`Qty: ${quantity}`} />
          <Button {...fixed} kind="text" tone="danger" title="REMOVE" />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  texts: { flex: 1, gap: space(1) },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: space(1) },
});
