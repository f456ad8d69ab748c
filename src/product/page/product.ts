import * as s from '@/core/values/shape';

/** One attribute value of one child product. A child with a colour and a size has two, which repeat its figures. */
const variantEntry = s.record({
  name: s.text,
  value: s.text,
  /** A colour's swatch, such as "#4a7ac7". */
  code: s.text,
  variant_type: s.number,
  productid: s.number,
  the_sku: s.text,
  the_ean: s.optional(s.text),
  quantity: s.number,
  selling_price: s.number,
  sku_mrp: s.number,
});
export type ProductVariantEntry = s.Of<typeof variantEntry>;

const attribute = s.record({ name: s.text, value: s.text });

const margin = s.record({
  margin_id: s.number,
  margin_name: s.text,
  margin_price: s.number,
  gst_info: {
    taxable_price: s.number,
    igst_percentage: s.number,
    cgst_percentage: s.number,
    sgst_percentage: s.number,
  },
});
export type Margin = s.Of<typeof margin>;

export const productDetails = s.record({
  /** The child that was looked up. */
  row_id: s.number,
  parent_sku_id: s.number,
  the_sku: s.text,
  the_sku_name: s.text,
  brand: s.text,
  season_name: s.text,
  mrp: s.number,
  selling_price: s.number,
  currency_symbol: s.text,
  is_bundle_product: s.boolean,
  images: s.list(s.text),
  available_variants: s.list(variantEntry),
  /** That child's own attribute values. The backend spells it so. */
  varaints: s.list(attribute),
  attributes: s.list(attribute),
  margin_info: { margins: s.list(margin) },
  the_sku_description: s.text,
  product_specifications: s.text,
  size_chart_url: s.text,
});
export type ProductDetailsRecord = s.Of<typeof productDetails>;
