import { StyleSheet, View } from 'react-native';
import { QuantityButton } from '@/core/forms/QuantityButton';
import { RowActions } from '@/core/lists/RowActions';
import { useMoneyText } from '@/core/session/useMoneyText';
import { space } from '@/core/theme';
import { GetRoundOffValue } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { gstRate, type WebCartItem } from './bag';

interface SalesCartItemProps {
  line: WebCartItem;
  onEdit: (line: WebCartItem) => void;
  onRemove: (line: WebCartItem) => void;
  /** Shows a bundle's contents. */
  onItems: (line: WebCartItem) => void;
}

/** One line of the bag. */
export function SalesCartItem({ line, onEdit, onRemove, onItems }: SalesCartItemProps) {
  const money = useMoneyText();
  const isAvailable = line.quantity <= line.available_qty;
  return (
    <Card inList style={styles.card}>
      <View style={styles.main}>
        <Picture uri={line.image_url} style={styles.picture} />
        <View style={styles.texts}>
          <Text variant="title" strong numberOfLines={1}>
            {line.the_sku_name}
          </Text>
          <Text variant="caption" tone="soft">{`SKU: ${line.the_sku}`}</Text>
          <View style={styles.facts}>
            {line.varaints.map(({ name, value }) => (
              <Fact key={`${name} ${value}`} label={`${name}:`} value={value} />
            ))}
          </View>
          <View style={styles.facts}>
            <Text variant="caption" tone="soft">
              {`MRP:${money(line.mrp)} `}
              <Text variant="inherit" tone="good" strong>{`(${GetRoundOffValue(line.marginpercentage)}% Disc)`}</Text>
            </Text>
            <Text variant="caption" tone={isAvailable ? 'soft' : 'danger'}>{`AvlQty: ${line.available_qty}`}</Text>
          </View>
          <View style={styles.price}>
            <Text tone="soft">
              Price: <Text strong>{money(s.number(line.selling_price))}</Text>
            </Text>
            <Text
              variant="caption"
              tone="brand"
            >{`(${money(line.taxableprice, 'bare')} + ${gstRate(line)}% GST)`}</Text>
          </View>
          <View style={styles.amounts}>
            <QuantityButton
              quantity={line.quantity}
              label={`Qty: ${line.quantity} of ${line.the_sku}`}
              inStock={isAvailable}
              onPress={() => onEdit(line)}
            />
            <Text tone="soft">
              Total:{' '}
              <Text variant="title" strong>
                {money(line.sub_total)}
              </Text>
            </Text>
          </View>
        </View>
      </View>
      <RowActions
        actions={[
          { title: 'REMOVE', danger: true, onPress: () => onRemove(line) },
          // There is no wish list yet.
          { title: 'MOVE TO WISHLIST', shares: 2 },
          ...(line.is_bundle_product ? [{ title: 'ITEMS', onPress: () => onItems(line) }] : []),
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  main: { flexDirection: 'row', gap: space(3), padding: space(3) },
  picture: { width: '30%', aspectRatio: 3 / 4 },
  texts: { flex: 1, gap: space(1) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(3) },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space(1) },
  amounts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
    marginTop: space(1),
  },
});
