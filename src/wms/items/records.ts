import * as s from '@/core/values/shape';

export const voucherItem = s.record({
  /** The line's id. */
  facility_sku_row_id: s.number,
  name: s.text,
  the_sku: s.text,
  the_ean: s.text,
  image_url: s.text,
  uom: s.text,
  item_mrp: s.number,
  selling_price: s.number,
  unit_taxable_price: s.number,
  total_net_amount: s.number,
  order_quantity: s.number,
  sale_invoiced_quantity: s.number,
  received_quantity: s.number,
  pick_done_quantity: s.number,
  pack_done_quantity: s.number,
  shipped_quantity: s.number,
  short_quantity: s.number,
  /** Despite its name, a GRN line's excess quantity. */
  unit_primary_amount: s.number,
  is_bundle_product: s.boolean,
  bundle_id: s.number,
});

/** One item line of a document. */
export type VoucherItem = s.Of<typeof voucherItem>;

const contents = { image_url: s.text, total_items: s.number, quantity: s.number };

export const voucherBox = s.record({ box_id: s.number, box_code: s.text, ...contents });

export type VoucherBox = s.Of<typeof voucherBox>;

export const voucherLocation = s.record({
  location_id: s.number,
  location_name: s.text,
  location_code: s.text,
  ...contents,
});

export type VoucherLocation = s.Of<typeof voucherLocation>;

/** A box or a storage location. Its row in `groupings` says which fields it has. */
export type Group = Partial<VoucherBox & VoucherLocation>;

export const bundleDetails = s.record({
  bundle_items: s.list({
    row_id: s.number,
    the_sku_image: s.text,
    the_sku_name: s.text,
    the_sku: s.text,
    selling_price: s.number,
    quantity: s.number,
  }),
  /** `productid` is the `row_id` of a bundle item. */
  available_variants: s.list({ productid: s.number, name: s.text, value: s.text }),
});

export type BundleDetails = s.Of<typeof bundleDetails>;
