import { whilePending } from '@/core/backend/pending';
import { perform } from '@/core/backend/write';
import { withCode } from '@/core/values/withCode';
import { unconfirmedSale } from '../payment/unconfirmedSales';
import { heldStore } from '../setup/till';
import { goodsOf, type POSCartLine } from './cart';

const updateToasts = { done: 'Update success!', failed: 'Update failed!' };

export const updateQuantity = (
  customer_id: number,
  { row_Id: cart_id, selling_price }: POSCartLine,
  quantity: number,
) =>
  perform(
    'update_pos_cart_item',
    { customer_id, cart_id, quantity, selling_price, facility_row_id: heldStore().row_id },
    { sets: cart_id, of: goodsOf(customer_id), ...updateToasts },
  );

/** A change of a line's sales person, as pending work. The line's quantity doesn't wait for it. */
export const assignmentOf = (customerId: number) => `sales persons of ${customerId}`;

export const updateSalesPerson = (customer_id: number, { row_Id: cart_id }: POSCartLine, sales_person_row_id: number) =>
  whilePending(
    perform(
      'update_cart_item_sales_person',
      { customer_id, cart_id, sales_person_row_id, facility_row_id: heldStore().row_id },
      { sets: ['sales person', cart_id], ...updateToasts },
    ),
    assignmentOf(customer_id),
  );

export async function removeLine(customer_id: number, { row_Id: cart_id, the_sku_name, the_sku }: POSCartLine) {
  const inDoubt = unconfirmedSale(customer_id)?.lineIds;
  const wasInDoubt = inDoubt?.delete(cart_id);
  const result = await perform(
    'remove_pos_customer_cart_item',
    { cart_id, facility_row_id: heldStore().row_id, customer_id },
    {
      sets: cart_id,
      of: goodsOf(customer_id),
      confirm: { title: 'Are you sure?', message: `Remove ${withCode(the_sku_name, the_sku)}?`, danger: true },
      done: 'Remove success!',
      failed: 'Remove failed!',
    },
  );
  if (wasInDoubt && (result.outcome === 'refused' || result.outcome === 'cancelled')) inDoubt?.add(cart_id);
  return result;
}
