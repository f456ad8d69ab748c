import { StyleSheet, View } from 'react-native';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, space } from '@/core/theme';
import { minus } from '@/core/values/money';
import { Card } from '@/core/widgets/Card';
import { Text, type TextProps } from '@/core/widgets/Text';
import type { CartTotals } from './totals';

export function PriceDetails({ totals }: { totals: CartTotals }) {
  const money = useMoneyText();
  const { items, quantity, price, discount, promo, total, payable } = totals;
  // The lines' discounts may already include the promo code.
  const isPromoSeparate = promo > 0 && minus(price, discount) > total;
  return (
    <Card title="PRICE DETAILS">
      <Row label={`Price (${items} items ${quantity} qty)`} value={money(price)} />
      <Row label="Discount" value={`- ${money(discount)}`} tone="good" />
      {isPromoSeparate ? <Row label="PromoCode" value={`- ${money(promo)}`} tone="good" /> : null}
      <Row label="Delivery Charges" value="FREE" tone="good" />
      <View style={styles.rule} />
      <Row label="Total Amount" value={money(payable)} variant="title" />
      {discount > 0 ? <Text tone="good">{`You will save ${money(discount)} on this order`}</Text> : null}
    </Card>
  );
}

function Row({ label, value, variant, tone }: { label: string; value: string } & Pick<TextProps, 'variant' | 'tone'>) {
  return (
    <View accessible style={styles.row}>
      <Text variant={variant} tone={variant ? 'default' : 'soft'} style={styles.label}>
        {label}
      </Text>
      <Text variant={variant} tone={tone} strong>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(3) },
  label: { flex: 1 },
  rule: { borderTopWidth: 1, borderStyle: 'dotted', borderColor: colors.border },
});
