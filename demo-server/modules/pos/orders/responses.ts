/*
 * Turns ledger orders and returns into the rows and details that the operations send. Orders and
 * returns go through the same list row, with `orderOf` supplying the store and customer for either
 * kind. Amounts are worked out per line from three prices: the product's MRP, the selling price
 * and the price actually paid. Tax is taken out of the paid price, not added to it.
 */
import { minus, times } from '../../../../src/core/values/money';
import { sumOf } from '../../../server/amounts';
import { itemIdOf } from '../products';
import { availableOf, type OrderLine, type PosOrder, type PosReturn } from './ledger';

export const gstNumber = '29AADCD0000A1Z5';

const unitsOf = (lines: readonly { quantity: number }[]) => sumOf(lines, ({ quantity }) => quantity);

/**
 * Only a return has an `order` property, and that tells the two types apart. An order given to
 * this function comes back unchanged.
 */
export const orderOf = (document: PosOrder | PosReturn) => ('order' in document ? document.order : document);

export const listRow = (document: PosOrder | PosReturn) => ({
  row_id: document.row_id,
  guid_id: document.guid_id,
  pos_invoicenumber: document.number,
  created_on_utc: document.createdAt,
  the_facility_name: orderOf(document).store.name,
  the_customer_name: orderOf(document).customer.name,
  pos_orderquantity: unitsOf(document.lines),
  pos_ordertotal: document.total,
});

/** Prices include tax, which is split evenly between the centre and the state. */
export function taxBreakup({ sku, paidPrice }: OrderLine, quantity: number) {
  const { taxPercent } = sku.product;
  const amount = times(paidPrice, quantity);
  // The tax in a price that includes it is amount * rate / (100 + rate), and half of it is rounded
  // to two decimals. For 100 at 5%, 100 * 5 * 50 / 105 is 238.1, which gives 2.38 for each half.
  // The taxable price is what remains, 95.24, so the three parts still add up to 100 after
  // rounding.
  const half = Math.round((amount * taxPercent * 50) / (100 + taxPercent)) / 100;
  return {
    taxable_price: minus(amount, times(half, 2)),
    cgst_amount: half,
    cgst_percentage: taxPercent / 2,
    sgst_amount: half,
    sgst_percentage: taxPercent / 2,
  };
}

/**
 * The two discounts are successive steps: with an MRP of 1000, a price of 800 and 750 paid,
 * `item_discount` is 200 and `item_cash_discount` 50. The tax covers the whole ordered quantity,
 * whereas `item_available_quantity` comes from `availableOf`.
 */
export const orderDetail = ({ row_id, store, customer, lines }: PosOrder) => ({
  pos_order_row_id: row_id,
  customerid: customer.id,
  customer_name: customer.name,
  customerphone: customer.phone,
  order_items: lines.map((line) => ({
    item_id: itemIdOf(store, line.sku),
    id: line.id,
    item_name: line.sku.name,
    item_sku: line.sku.code,
    the_sku: line.sku.code,
    item_ean_code: line.sku.ean,
    item_uom: 'PCS',
    image_url: line.sku.image,
    mrp: line.sku.product.mrp,
    selling_price: line.price,
    item_discount: minus(line.sku.product.mrp, line.price),
    item_cash_discount: minus(line.price, line.paidPrice),
    effective_selling_price: line.paidPrice,
    order_quantity: line.quantity,
    item_available_quantity: availableOf(line),
    taxbreakup: taxBreakup(line, line.quantity),
  })),
});

/** A cash refund has no credit note, and goes by the return's own number. */
export const returnDetail = ({ number, order, lines, creditNote, total }: PosReturn) => ({
  CreditnoteNumber: creditNote?.number ?? number,
  Creditdueamount: creditNote ? total : 0,
  CustomerPhone: order.customer.phone,
  CustomerName: order.customer.name,
  GSTNumber: gstNumber,
  InvoiceNumber: order.number,
  InvoiceDate: order.createdAt,
  BarcodeItems: lines.map(({ line, quantity }) => ({
    Name: line.sku.name,
    ItemSKU: line.sku.code,
    ItemCode: line.sku.ean,
    Quantity: quantity,
    UnitPrice: line.price,
    effective_selling_price: line.paidPrice,
    NetAmount: times(line.paidPrice, quantity),
    image_url: line.sku.image,
  })),
});
