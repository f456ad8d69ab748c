import * as s from '@/core/values/shape';

/** A product's colours and sizes. The whole response goes back as the order, so its values stay as they came. */
export const variantMatrix = s.roundTrip({
  ProductSKU: s.unknown,
  Color: s.list(s.roundTrip({ Name: s.unknown, Size: s.list(s.roundTrip({ Quantity: s.unknown })) })),
});
export type VariantMatrix = s.Of<typeof variantMatrix>;

/** Reads one entry of a colour's `Size` list. */
export const sizeEntry = s.record({
  Name: s.text,
  SKU: s.text,
  Price: s.text,
  Avlqty: s.number,
  Quantity: s.number,
  allow_back_orders: s.boolean,
  minimum_order_quantity: s.optional(s.number),
  maximum_order_quantity: s.optional(s.number),
});
export type SizeEntry = s.Of<typeof sizeEntry>;

export type AttributeChoice = { name: string; value: string };

export const canOrder = (size: SizeEntry) => size.allow_back_orders || size.Avlqty > 0;

/** The colours with their unread size entries, of which an edit replaces only one. */
export const coloursOf = (matrix: VariantMatrix | undefined) =>
  (matrix?.Color ?? []).map(({ Name, Size }) => ({ name: s.text(Name), sizes: Size ?? [] }));
export type Colour = ReturnType<typeof coloursOf>[number];

export const isSize = (name: string) => name.toLowerCase() === 'size';

/**
 * The index of the colour to open on, and the name of the size to type into. Any attribute with a "c" in its name counts
 * as a colour; the last match wins. A grid without the chosen colour opens on its first, where the size would be wrong.
 */
export function openingOf(matrix: VariantMatrix | undefined, choices: readonly AttributeChoice[]) {
  const chosen = choices.filter(({ name }) => name.toLowerCase().includes('c')).map(({ value }) => value);
  const matches = coloursOf(matrix).map(({ name }) => chosen.includes(name));
  const isChosen = chosen.length > 0 ? matches.includes(true) : matches.length === 1;
  return {
    colour: Math.max(matches.lastIndexOf(true), 0),
    size: isChosen ? choices.find(({ name }) => isSize(name))?.value : undefined,
  };
}

/** A copy with one size's quantity replaced. */
export const withQuantity = (matrix: VariantMatrix, colour: number, size: number, Quantity: number): VariantMatrix => ({
  ...matrix,
  Color: replaceAt(matrix.Color, colour, (entry) => ({
    ...entry,
    Size: replaceAt(entry.Size, size, (one) => ({ ...one, Quantity })),
  })),
});

const replaceAt = <Row>(rows: Row[] | null | undefined, index: number, replace: (row: Row) => Row) =>
  rows?.map((row, at) => (at === index ? replace(row) : row));
