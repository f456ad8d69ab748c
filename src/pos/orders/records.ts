import * as s from '@/core/values/shape';
import { orderItems } from '../lines';

/** A placed order, a return or a held bill as the lists return it. */
export const orderRow = s.record({
  guid_id: s.text,
  pos_invoicenumber: s.text,
  created_on_utc: s.text,
  the_facility_name: s.text,
  the_customer_name: s.text,
  pos_orderquantity: s.number,
  pos_ordertotal: s.number,
});
export type POSOrderRow = s.Of<typeof orderRow>;

/** A placed order or a held bill, and what a return is made from. */
export const orderDetail = s.record({
  /** Both ids go back with a return as they came. */
  customerid: s.unknown,
  pos_order_row_id: s.unknown,
  customer_name: s.text,
  customerphone: s.text,
  order_items: orderItems,
});
export type POSOrderDetail = s.Of<typeof orderDetail>;

const returnLine = s.record({
  Name: s.text,
  ItemSKU: s.text,
  ItemCode: s.text,
  Quantity: s.number,
  UnitPrice: s.number,
  effective_selling_price: s.number,
  NetAmount: s.number,
  image_url: s.text,
});

export const returnDetail = s.record({
  CreditnoteNumber: s.text,
  Creditdueamount: s.number,
  CustomerPhone: s.text,
  CustomerName: s.text,
  GSTNumber: s.text,
  InvoiceNumber: s.text,
  InvoiceDate: s.text,
  BarcodeItems: s.list(returnLine),
});
export type POSReturnDetail = s.Of<typeof returnDetail>;

const omniLine = s.record({
  /** 0 while the line has no allocation. */
  row_id: s.number,
  /** 0 when the line matches no product. */
  product_row_id: s.number,
  quantity: s.number,
  image_url: s.text,
  product_name: s.text,
  sku: s.text,
  hsn_code: s.text,
  sku_mrp: s.number,
  unit_price: s.number,
  discount: s.number,
  order_quantity: s.number,
  sub_total: s.number,
});
export type OmniOrderLine = s.Of<typeof omniLine>;

/** An order of an online sales channel. */
export const omniRow = s.record({
  guid_id: s.text,
  channel_order_id: s.text,
  channel_order_number: s.text,
  channel_code: s.text,
  channel_name: s.text,
  created_on: s.text,
  fulfill_by: s.text,
  customer_name: s.text,
  customer_city: s.text,
  pincode: s.text,
  phone_number: s.text,
  order_status_id: s.number,
  back_order_status_id: s.number,
  reference_order_number: s.text,
  height: s.number,
  width: s.number,
  volumetric_weight: s.number,
  currency_symbol: s.text,
  order_total: s.number,
  payment_method: s.text,
  payment_gateway: s.text,
  financial_status: s.text,
  shipping_provider: s.text,
  tracking_number: s.text,
  gift_card_number: s.text,
  orderitems: s.list(omniLine),
});
export type OmniOrderRow = s.Of<typeof omniRow>;

export const omniDetail = s.record({
  channel_order_id: s.text,
  channel_order_number: s.text,
  final_total: s.number,
  order_date: s.text,
  fullfillment_sla: s.text,
  payment_method: s.text,
  shipping_address: {
    full_name: s.text,
    phone_number: s.text,
    email: s.text,
    address1: s.text,
    address2: s.text,
    city: s.text,
    state: s.text,
    pincode: s.text,
  },
  orderitems: s.list(omniLine),
});
export type OmniOrderDetail = s.Of<typeof omniDetail>;
