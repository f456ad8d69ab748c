import { groupBy } from '@/core/values/groupBy';
import type { ProductDetailsRecord, ProductVariantEntry } from './product';

type Entries = readonly ProductVariantEntry[];

type AttributeValue = { name: string; value: string };

/** The chosen value of one attribute. */
export type Choice = AttributeValue & { attributeTypeId?: number };

/** A child product with its own attribute values. */
export type Variant = ProductVariantEntry & { attributes: AttributeValue[] };

type Selection = {
  choices: Choice[];
  /** The child that the choices last matched; undefined until one has. */
  variant?: Variant;
  /** The id of a child in the chosen colour, for loading that colour's pictures. */
  colourChildId?: number;
};

export const isColour = (name: string) => name.toLowerCase() === 'color';

/** Tenants call it "Color", "Colour" or "Clr", so any name with a c may be the colour. */
const mayBeColour = ({ name }: AttributeValue) => /c/i.test(name);

export const isAmong = (values: readonly AttributeValue[], wanted: AttributeValue) =>
  values.some(({ name, value }) => name === wanted.name && value === wanted.value);

/** The attributes in display order, each with the first entry of each of its values. */
export const attributesOf = (entries: Entries) =>
  Object.entries(groupBy(entries, ({ name }) => name)).map(([name, own]) => ({
    name,
    options: Object.values(groupBy(own, ({ value }) => value)).map(([first]) => first),
  }));

/** The child whose values are all chosen; of several, the one with the highest id. */
export function resolve(entries: Entries, choices: readonly Choice[]): Variant | undefined {
  const children = Object.values(groupBy(entries, ({ productid }) => productid));
  const child = children.findLast((own) => own.every((entry) => isAmong(choices, entry)));
  return child && { ...child[0], attributes: child.map(({ name, value }) => ({ name, value })) };
}

/** Changes one attribute. The choices are never extended, and a combination that no child has keeps the last variant. */
export function choose(entries: Entries, selection: Selection, chosen: AttributeValue): Selection {
  const choices = selection.choices.map((one) => (one.name === chosen.name ? { ...one, value: chosen.value } : one));
  return {
    choices,
    variant: resolve(entries, choices) ?? selection.variant,
    colourChildId: isColour(chosen.name) ? lastChildWith(entries, chosen) : selection.colourChildId,
  };
}

const lastChildWith = (entries: Entries, wanted: AttributeValue) =>
  entries.findLast((entry) => isAmong([wanted], entry))?.productid;

type Variants = Pick<ProductDetailsRecord, 'row_id' | 'available_variants' | 'varaints'>;

/** After a look-up by code: the values of the child that was found. A parent's code selects nothing. */
export function foundSelection({ row_id, available_variants: entries }: Variants): Selection {
  const choices = Object.values(groupBy(entries, ({ name }) => name))
    .flat()
    .filter(({ productid }) => productid === row_id)
    .map(({ name, value, variant_type }) => ({ name, value, attributeTypeId: variant_type }));
  return { choices, variant: resolve(entries, choices) };
}

/** In the shop: the product's own values, in the colour of the card that was tapped. */
export function shopSelection({ available_variants: entries, varaints }: Variants, cardColour = ''): Selection {
  // `varaints` may spell a name in another case, and has no type ids, by which the missed-sale form matches its fields.
  const choices = varaints.map(({ name, value }) => {
    const entry = entries.find((one) => one.name.toLowerCase() === name.toLowerCase());
    return { name: entry?.name ?? name, value, attributeTypeId: entry?.variant_type };
  });
  const colour = entries.filter(mayBeColour).find(({ value }) => {
    if (cardColour) return value === cardColour;
    return varaints.length === 0 || varaints.some((own) => mayBeColour(own) && own.value === value);
  });
  if (!colour) return { choices, variant: resolve(entries, choices) };
  return { ...choose(entries, { choices }, colour), colourChildId: lastChildWith(entries, colour) };
}

/** What store staff scan: the EAN, or the SKU of a child that has none. */
export const barcodeOf = (variant?: Variant) => variant?.the_ean || variant?.the_sku || '';
