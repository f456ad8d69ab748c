/*
 * Decides which status a document may take next and carries out the change. The same table of
 * moves feeds the list offered to the user and the check in update_voucher_status, so the two
 * can't disagree. Completing a document also books its goods, which happens before the new status
 * is stored.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { moveStock } from '../catalogue/stock';
import { requestedDocument, type WarehouseDocument } from './data';
import { partiesOf } from './headers';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE } = EnumTypes;

type Status = keyof typeof VOUCHER_STATUS_TYPE;
type Moves = { [From in Status]?: Status[] };

/**
 * A status without an entry, such as Completed, Cancelled or Rejected, is final.
 */
const usualMoves: Moves = {
  Pending: ['Approved', 'SendForApproval', 'OnHold', 'Cancelled'],
  SendForApproval: ['Approved', 'Rejected'],
  OnHold: ['Pending', 'Cancelled'],
  Approved: ['Completed', 'Cancelled'],
};

/**
 * Purchase orders can pass through fulfilment or be completed straight from approval. Once picked,
 * they can no longer be cancelled.
 */
const purchaseOrderMoves: Moves = {
  ...usualMoves,
  Approved: ['Open to fulfill', 'Completed', 'Cancelled'],
  'Open to fulfill': ['Picked', 'Cancelled'],
  Picked: ['Packed'],
  Packed: ['Completed'],
};

function nextStatuses(type: number, statusId: number) {
  const moves = type === VOUCHER_TYPE.voucher_purchase_order ? purchaseOrderMoves : usualMoves;
  // Requests and headers hold ids while the tables use names, so the entry is found by comparing
  // ids. A final or unknown status gives an empty list. A picked purchase order gives only Packed.
  const [, names = []] = Object.entries(moves).find(([from]) => VOUCHER_STATUS_TYPE[from as Status] === statusId) ?? [];
  return names.map((name) => ({ status_id: VOUCHER_STATUS_TYPE[name], status_name: name }));
}

/**
 * Only receipts and shipments move goods, by what was scanned. Orders, transfers and returns don't, or goods would be
 * counted again with the receipt or shipment that follows. Partners' stock isn't kept.
 */
function bookGoods(scope: TenantScope, document: WarehouseDocument) {
  const { origin, destination } = partiesOf(scope, document);
  const type = document.header.voucher_type;
  // Books the scanned quantity, so a receipt of 8 ordered and 4 scanned adds 4.
  const lines = document.lines.map(({ sku, done }) => ({ sku, quantity: done }));
  if (type === VOUCHER_TYPE.voucher_GRN && destination?.kind !== 'partner')
    moveStock(scope, { to: destination }, lines);
  if (type === VOUCHER_TYPE.voucher_shipment && origin?.kind !== 'partner') moveStock(scope, { from: origin }, lines);
}

export const statusOperations: Operations = {
  /** `item_row_id` holds the current status. */
  BringStatusByCurrentStatusId: (request) => nextStatuses(request.voucherType, request.number('item_row_id')),

  update_voucher_status(request) {
    const document = requestedDocument(request, 'voucher_guid');
    const { header, lines } = document;
    const { status_id, status_name } =
      nextStatuses(header.voucher_type, header.voucher_status).find(
        (next) => next.status_id === request.number('voucher_status'),
      ) ?? refuse(`${header.voucher_number} cannot move to this status`);
    if (status_name === 'Approved' && lines.length === 0) refuse('A document without items cannot be approved');
    // Must come before the status is set: if the stock falls short, the error leaves the document
    // approved and it can be completed later. As Completed is final, goods are booked only once.
    if (status_name === 'Completed') bookGoods(request, document);
    header.voucher_status = status_id;
    return {};
  },
};
