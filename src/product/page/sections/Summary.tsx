import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { amountText } from '@/core/values/numbers';
import { withCode } from '@/core/values/withCode';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import type { SectionProps } from '../page';
import { discountOf } from '../prices';

interface SummaryProps extends SectionProps {
  season?: string;
  showsEan?: boolean;
  price: ReactNode;
  /** The actions on the variant. */
  children: ReactNode;
}

/** The product's name, and the chosen variant's code, stock, price and actions. */
export function Summary({ page: { product, variant }, season, showsEan, price, children }: SummaryProps) {
  return (
    <Card>
      <View style={styles.lines}>
        <Text role="heading" variant="heading" numberOfLines={2}>
          {product.the_sku_name}
        </Text>
        <View style={styles.wrapping}>
          <Text tone="soft">Brand: {product.brand}</Text>
          {season === undefined ? null : <Text tone="soft">Season: {season}</Text>}
        </View>
        {variant ? (
          <Text tone="soft" selectable>
            SKU: {showsEan ? withCode(variant.the_sku, variant.the_ean) : variant.the_sku}
          </Text>
        ) : null}
      </View>
      <View style={styles.lines} aria-live="polite">
        {variant ? <Stock quantity={variant.quantity} /> : null}
        {price}
      </View>
      <View style={styles.actions}>{children}</View>
    </Card>
  );
}

function Stock({ quantity }: { quantity: number }) {
  return (
    <Text strong tone={quantity > 0 ? 'brand' : 'danger'}>
      {quantity > 0 ? `Only ${quantity} qty in stock` : 'Out of stock'}
    </Text>
  );
}

interface PriceProps {
  currency: string;
  amount?: number;
  /** Shown struck through, with the discount, when it is above the amount. */
  mrp?: number;
}

export function Price({ currency, amount, mrp = amount }: PriceProps) {
  const discount = amount === undefined || mrp === undefined ? undefined : discountOf(mrp, amount);
  return (
    <View style={styles.wrapping}>
      <Text variant="figure">
        <Text tone="soft" style={styles.label}>
          Price:
        </Text>{' '}
        {amountText(amount, currency)}
      </Text>
      {discount === undefined ? null : (
        <>
          <Text tone="soft" struck>
            {amountText(mrp, currency)}
          </Text>
          <Text tone="good" strong>
            {discount}%off
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space(1) },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space(3) },
  label: { fontWeight: '400' },
  actions: { flexDirection: 'row', gap: space(2) },
});
