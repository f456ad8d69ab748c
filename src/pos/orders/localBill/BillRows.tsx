import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark } from '@/core/forms/Option';
import { QuantityButton } from '@/core/forms/QuantityButton';
import { useMoneyText } from '@/core/session/useMoneyText';
import { space } from '@/core/theme';
import { times } from '@/core/values/money';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { BillLine, POSOrderItem } from '../../lines';

/** A line can't be changed, so its buttons are disabled. */
const fixed = { disabled: true, onPress() {} };

export function POSBillItemRow({ line }: { line: BillLine }) {
  return (
    <Card style={styles.row}>
      <LineContent line={line}>
        <View style={styles.buttons}>
          <QuantityButton {...fixed} quantity={line.quantity} />
          <Button {...fixed} kind="text" tone="danger" title="REMOVE" />
        </View>
      </LineContent>
    </Card>
  );
}

/** The mark is only a tick: returns are made from the order list. */
export function POSBillReturnRow({ item }: { item: POSOrderItem }) {
  const [isMarked, setMarked] = useState(false);
  const line = {
    the_sku_image: item.image_url,
    the_sku_name: item.item_name,
    the_sku: item.item_sku,
    selling_price: item.selling_price,
    discount: item.item_discount,
    quantity: item.item_available_quantity,
  };
  return (
    <Touchable role="checkbox" aria-checked={isMarked} onPress={() => setMarked(!isMarked)}>
      <Card style={[styles.row, styles.centred]}>
        <CheckMark checked={isMarked} />
        <LineContent line={line}>
          <Fact label="Qty:" value={line.quantity} />
        </LineContent>
      </Card>
    </Touchable>
  );
}

function LineContent({ line, children }: { line: Omit<BillLine, 'guid_id'>; children: ReactNode }) {
  const money = useMoneyText();
  const { the_sku_image, selling_price, discount, quantity } = line;
  const price = money(selling_price, 'bare');
  return (
    <>
      {the_sku_image ? <Picture uri={the_sku_image} size={80} fit="contain" /> : null}
      <View style={styles.texts}>
        <Text variant="title">{line.the_sku_name}</Text>
        <Fact label="SKU:" value={line.the_sku} />
        <Text>{`${price} (${money(discount, 'bare')} disc)`}</Text>
        <Fact strong label="Total:" value={price} />
        {discount > 0 ? <Text tone="good">{`You saved ${money(times(discount, quantity), 'bare')}`}</Text> : null}
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { alignItems: 'center' },
  texts: { flex: 1, gap: space(1) },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: space(1) },
});
