/*
 * Lists the processes of a production order and starts and ends sessions on them. A process holds
 * at most one running session, recorded on the process object itself along with the material
 * quantities issued to it. Starting fills in both and ending clears them, so the material rows
 * show quantities only while a session runs.
 */
import { byId, paged, searched } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import type { Sku } from '../catalogue/products';
import { nextSessionId, orderOf, processStatus, type RoutingProcess } from './data';

/**
 * The process is looked up within the requested order only, so another order's process is refused.
 */
const processOf = (request: BackendRequest) =>
  byId(orderOf(request).routing, request.number('row_id')) ?? refuse('The order has no such process');

export const processSessionOperations: Operations = {
  bring_prdtn_routing_items_by_routing_guid(request) {
    const found = searched(request, orderOf(request).routing, ({ name }) => [name]);
    return {
      processes: paged(request, found).Data.map(({ row_id, name, status, session_id }) => ({
        row_id,
        name,
        status_id: processStatus[status],
        session_id,
      })),
    };
  },
  bring_pro_rout_process_session(request) {
    const process = processOf(request);
    const { skus } = orderOf(request);
    const variant_data = skus.map((sku) => ({
      row_id: sku.row_id,
      common_name: sku.name,
      rawmtrl_data: materialRows(process, sku),
    }));
    return { style_data: [{ common_name: skus[0]?.product.name, variant_data }] };
  },
  pro_rout_process_session_insert(request) {
    const process = processOf(request);
    // The start flag is tested first, so a body with both flags set starts a session.
    if (request.body.is_started) start(request, process);
    else if (request.body.is_ended) end(request, process);
    else refuse('A session is either started or ended');
    return {};
  },
};

const materialRows = ({ inputs, outputs, issued }: RoutingProcess, sku: Sku) =>
  [...inputs, ...outputs].map(([common_name, uom], index) => {
    // The id joins the SKU and the material's position, inputs first: for SKU 42 in cutting,
    // fabric is 420, interlining 421 and cut panels 422. `start` stores quantities under these
    // ids, so reordering a process's materials would attach them to the wrong rows.
    const row_id = sku.row_id * 10 + index;
    // 1 marks an input and 2 an output, judged by whether the position falls within the inputs.
    const raw_in_out_type = index < inputs.length ? 1 : 2;
    return { row_id, common_name, uom, inward_quantity: issued.get(row_id) ?? 0, raw_in_out_type };
  });

function start(request: BackendRequest, process: RoutingProcess) {
  if (process.status === 'Pending') refuse('This process is not released yet');
  // A session id of 0 means none is running. The status can't be used for this, because it stays
  // "Started" after a session ends; a further session may then be started.
  if (process.session_id) refuse('A session of this process is already running');
  // Wraps each nested row as a request of its own, so the same typed readers work at all three
  // levels: style, variant and material.
  const rowsOf = (parent: BackendRequest, name: string) => parent.list(name).map((row) => request.with(row));
  const materials = rowsOf(request, 'style_data')
    .flatMap((style) => rowsOf(style, 'variant_data'))
    .flatMap((variant) => rowsOf(variant, 'rawmtrl_data'));
  // The quantities replace those of any earlier session. If a row id is sent twice, the last
  // quantity counts.
  process.issued = new Map(
    materials.map((material) => [material.number('row_id'), material.number('inward_quantity')]),
  );
  process.status = 'Started';
  process.session_id = nextSessionId();
}

function end(request: BackendRequest, process: RoutingProcess) {
  // The first test matters because an idle process has session id 0, and a request sending 0 would
  // otherwise match it. The second stops an outdated screen from ending a newer session.
  if (!process.session_id || process.session_id !== request.number('session_id')) refuse('This session is not running');
  process.session_id = 0;
  process.issued.clear();
}
