/*
 * Defines the product row of this demo and turns its prices into the parts that a card draws, in
 * display order.
 */
import type { PricePart, RelatedProduct } from '@/b2b/public';
import { amountText, GetRoundOffValue } from '@/core/values/numbers';

export type RelatedItemRow = Omit<RelatedProduct, 'the_sku_image'> & { marginpercentage: number };

export type ItemPrices = Pick<RelatedItemRow, 'selling_price' | 'mrp' | 'marginpercentage'>;

/** Unlike the shop's cards, it shows the list price also without a discount. */
export function priceLine({ selling_price, mrp, marginpercentage }: ItemPrices, currency: string): PricePart[] {
  // Built in any case but added only for a margin above 0, so zero and negative margins leave two
  // parts. A margin of 25.456 reads "25.46% Off".
  const discount: PricePart = { kind: 'discount', text: `${GetRoundOffValue(marginpercentage)}% Off` };
  return [
    { kind: 'price', text: amountText(selling_price, currency) },
    { kind: 'struck', text: amountText(mrp, currency, 'bare') },
    ...(marginpercentage > 0 ? [discount] : []),
  ];
}
