import * as s from '@/core/values/shape';

/** A product of the shop's list. Its guid can repeat, once for each colour. */
export const storeProductRow = s.record({
  guid_id: s.text,
  image_url: s.text,
  the_sku_name: s.text,
  /** The colour that the row stands for, if any. */
  attribute_value: s.text,
  mrp: s.number,
  selling_price: s.number,
  marginpercentage: s.number,
  /** Only an explicit 0 means out of stock. */
  sellable_quantity: s.optional(s.number),
});

export type StoreProductRow = s.Of<typeof storeProductRow>;
