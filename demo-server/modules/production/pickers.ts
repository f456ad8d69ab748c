/*
 * Supplies the choices for picking a production order, then its items and processes. The two
 * drop-downs give the same data from opposite ends: one lists items with the processes under each,
 * the other lists processes with the SKUs under each.
 */
import { searched } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import type { Sku } from '../catalogue/products';
import { orderOf, ordersOf, type RoutingProcess } from './data';

export const searchOrders = (request: BackendRequest) => ({
  data: searched(request, ordersOf(request), ({ number }) => [number]).map(({ id, guid_id, number }) => ({
    id,
    guid_id,
    number,
  })),
});

const skuRow = ({ row_id, name }: Sku) => ({ row_id, common_name: name });
const processRow = ({ row_id, name, status }: RoutingProcess) => ({
  row_id,
  common_name: name,
  status_message: status,
});

export const pickerOperations: Operations = {
  /** `row_id` is the order line's; the SKU's is `id`. The first line is an item without variants. */
  bring_pro_order_items_drop_down(request) {
    const { id, skus, routing } = orderOf(request);
    // Line ids are the order id with the line's position added: the third line of order 2601 is
    // 26012. Process ids are built the same way, so an id only means something together with its
    // kind.
    return {
      items_data: skus.map((sku, line) => ({
        row_id: id * 10 + line,
        guid_id: sku.guid_id,
        id: sku.row_id,
        variant_sku_id: line === 0 ? 0 : sku.product.row_id,
        common_name: sku.name,
        process_data: routing.map(processRow),
      })),
    };
  },
  bring_pro_order_process_drop_down(request) {
    const { skus, routing } = orderOf(request);
    // Every process lists all the order's SKUs, since the routing belongs to the order and not to
    // a single SKU.
    return { items_data: routing.map((process) => ({ ...processRow(process), sku_data: skus.map(skuRow) })) };
  },
};
