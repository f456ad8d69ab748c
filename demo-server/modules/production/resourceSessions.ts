/*
 * Lists the workers and machines of a production order and starts or ends their sessions. Each
 * operation resolves the order from the request through `orderOf` and then picks one of its two
 * arrays by kind, so workers and machines share the same helpers. The one piece of state changed
 * here is `running_session_guid` on a mapping: a start fills it, an end empties it, and each is
 * refused when the mapping is already in that state.
 */
import { randomUUID } from 'node:crypto';
import { byId, paged } from '../../server/lists';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { orderOf } from './data';

type Kind = 'workers' | 'machines';

const list = (request: BackendRequest, kind: Kind) => ({
  list_model: paged(request, orderOf(request)[kind]).Data.map(({ id, code, name }) => ({
    id,
    name,
    common_name: `${name}(${code})`,
  })),
});

/** The worker's or machine's id comes in `status_message`. */
const lookup =
  (kind: Kind): Operation =>
  (request) => ({ data: orderOf(request)[kind].filter(({ id }) => id === request.number('status_message')) });

const startOrEnd =
  (kind: Kind): Operation =>
  (request) => {
    const mapping = byId(orderOf(request)[kind], request.number('row_id')) ?? refuse('The order has no such mapping');
    // The presence of the `from_date` key alone makes this a start. Its value isn't read, so even
    // a null one starts a session.
    const isStart = 'from_date' in request.body;
    if (isStart && mapping.running_session_guid) refuse(`${mapping.name} already has a running session`);
    if (!isStart && !mapping.running_session_guid) refuse(`${mapping.name} has no running session`);
    // The empty string marks an idle mapping, since both checks above test the guid for
    // truthiness.
    mapping.running_session_guid = isStart ? randomUUID() : '';
    return {};
  };

/** The workers and machines of an order, and their sessions. */
export const resourceSessionOperations: Operations = {
  bring_tailoring_order_user_list(request) {
    const { routing, skus } = orderOf(request);
    const [processId, skuId] = [request.number('process_id'), request.number('sku_id')];
    // An id of 0 skips its check, while any other id must belong to this very order.
    if (processId && !byId(routing, processId)) refuse('The order has no such process');
    if (skuId && !byId(skus, skuId)) refuse('The order has no such SKU');
    return list(request, 'workers');
  },
  bring_tailoring_order_machine_list: (request) => list(request, 'machines'),
  bring_tailoring_order_users: lookup('workers'),
  bring_tailoring_order_machines: lookup('machines'),
  tailoring_user_wages_map_session_insert_update: startOrEnd('workers'),
  tailoring_machine_map_session_insert_update: startOrEnd('machines'),
};
