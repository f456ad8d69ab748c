import { amountText, GetRoundOffValue } from '@/core/values/numbers';

/** One part of a card's price line. */
export type PricePart = { kind: 'price' | 'struck' | 'discount' | 'clearance'; text: string };

type Prices = { mrp: number; selling_price: number };
type ListedPrices = Prices & { marginpercentage: number };

const price = (amount: number, currency: string): PricePart => ({ kind: 'price', text: amountText(amount, currency) });
const struck = (mrp: number, currency: string): PricePart => ({
  kind: 'struck',
  text: amountText(mrp, currency, 'bare'),
});
const off = (percent: number, kind: PricePart['kind'] = 'discount'): PricePart => ({ kind, text: `${percent}% Off` });

export const gridPrices = ({ mrp, selling_price, marginpercentage }: ListedPrices, currency: string) => [
  ...(mrp > selling_price ? [struck(mrp, currency)] : []),
  price(selling_price, currency),
  ...(marginpercentage > 0 ? [off(marginpercentage)] : []),
];

export const similarPrices = ({ mrp, selling_price, marginpercentage }: ListedPrices, currency: string) => [
  price(selling_price, currency),
  ...(marginpercentage > 0 ? [struck(mrp, currency), off(GetRoundOffValue(marginpercentage), 'clearance')] : []),
];

export const relatedPrices = ({ mrp, selling_price }: Prices, currency: string) => [
  price(selling_price, currency),
  struck(mrp, currency),
  off(mrp > 0 ? GetRoundOffValue(((mrp - selling_price) / mrp) * 100) : 0),
];
