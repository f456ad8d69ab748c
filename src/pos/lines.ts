import * as s from '@/core/values/shape';

/** A line of a placed order. */
export const orderItem = s.record({
  /** Both ids go back with a return as they came. */
  item_id: s.unknown,
  id: s.unknown,
  /** How many earlier lines of the order have the same two ids. Set by the app. */
  repeat: s.number,
  item_name: s.text,
  item_sku: s.text,
  item_ean_code: s.text,
  item_discount: s.number,
  item_cash_discount: s.number,
  item_uom: s.text,
  mrp: s.number,
  selling_price: s.number,
  /** Sold less returned. */
  item_available_quantity: s.number,
  /** The unit price after discounts, which is what a return refunds. */
  effective_selling_price: s.number,
  image_url: s.text,
  the_sku: s.text,
  taxbreakup: s.roundTrip({
    taxable_price: s.number,
    cgst_amount: s.number,
    cgst_percentage: s.number,
    sgst_amount: s.number,
    sgst_percentage: s.number,
  }),
});

export type POSOrderItem = s.Of<typeof orderItem>;

export const isSameLine = (one: POSOrderItem) => (other: POSOrderItem) =>
  one.id === other.id && one.item_id === other.item_id && one.repeat === other.repeat;

const listedItems = s.list(orderItem);

/** An order's lines, told apart also where the backend repeats both ids. */
export const orderItems: s.Shape<POSOrderItem[]> = (value) =>
  listedItems(value).map((item, place, items) => ({
    ...item,
    repeat: items.slice(0, place).filter(({ id, item_id }) => id === item.id && item_id === item.item_id).length,
  }));

/** An order line chosen for return, with the number of units that come back. */
export type ReturnCartLine = POSOrderItem & { cartQuantity: number };

/** A line of the bill that is kept on the device. */
export type BillLine = {
  guid_id: string;
  the_sku_image: string;
  the_sku_name: string;
  the_sku: string;
  selling_price: number;
  discount: number;
  quantity: number;
};
