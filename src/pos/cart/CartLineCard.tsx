import { StyleSheet, View } from 'react-native';
import { QuantityButton } from '@/core/forms/QuantityButton';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, divider, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { POSCartLine } from './cart';
import { percentOff } from './totals';

interface CartLineCardProps {
  line: POSCartLine;
  /** The backend doesn't return a line's own sales person, so this is the cart's. */
  salesPerson: string;
  onQuantity: () => void;
  onSalesPerson: () => void;
  onRemove: () => void;
}

export function CartLineCard({ line, salesPerson, onQuantity, onSalesPerson, onRemove }: CartLineCardProps) {
  const money = useMoneyText();
  const { the_sku_name: name, promotion } = line;
  const isReduced = line.item_effective_price < line.mrp;
  const isInStock = line.available_qty > 0;
  return (
    <Card style={styles.card}>
      <View style={styles.columns}>
        <View style={styles.texts}>
          <Text variant="title" numberOfLines={2}>
            {name}
          </Text>
          <Text variant="caption" tone="soft">{`${line.the_sku} (${line.the_ean})`}</Text>
          <View style={styles.prices}>
            {isReduced ? (
              <Text tone="soft" struck>
                {money(line.mrp, 'bare')}
              </Text>
            ) : null}
            <Text strong>{money(line.item_effective_price)}</Text>
            {isReduced ? <Text tone="good">{`${percentOff(line)}% off`}</Text> : null}
          </View>
          {promotion.promotion_name ? (
            <Text variant="caption" tone="good">
              {promotion.promotion_name}
            </Text>
          ) : null}
          <View style={styles.total}>
            <Text variant="caption" tone="soft">{`Disc.Amt: ${money(promotion.promotion_amount)}`}</Text>
            <Text variant="heading">{money(line.sub_total)}</Text>
          </View>
        </View>
        <View style={styles.side}>
          <Picture uri={line.image_url} fit="contain" />
          <QuantityButton
            quantity={line.quantity}
            label={`Quantity of ${name}, ${line.quantity}`}
            inStock={isInStock}
            disabled={!isInStock}
            onPress={onQuantity}
          />
          <Text variant="caption" tone={line.quantity > line.available_qty ? 'danger' : 'soft'}>
            {`Avlqty: ${line.available_qty}`}
          </Text>
        </View>
      </View>
      <View style={styles.actions}>
        <Touchable
          aria-label={`Sales person of ${name}`}
          onPress={onSalesPerson}
          style={[styles.action, styles.person]}
        >
          <Icon name="person-outline" size={18} color={colors.textSoft} />
          <Text numberOfLines={1} style={styles.person}>
            {salesPerson}
          </Text>
          <Icon name="add-circle-outline" size={18} color={colors.brand} />
        </Touchable>
        <Touchable aria-label={`Remove ${name}`} onPress={onRemove} style={styles.action}>
          <Icon name="trash-outline" size={18} color={colors.danger} />
          <Text tone="danger">Remove</Text>
        </Touchable>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(2), paddingBottom: 0 },
  columns: { flexDirection: 'row', gap: space(3) },
  texts: { flex: 1, gap: space(1) },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(2) },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: 'auto',
  },
  side: { alignItems: 'center', gap: space(2) },
  actions: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space(4),
    ...divider.top,
  },
  action: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
  person: { flexShrink: 1 },
});
