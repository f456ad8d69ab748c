/*
 * Creates and edits document headers, links documents to their sources, and checks whether a
 * transporter delivers to a pincode. Saving resolves the sources first, then stores or merges the
 * header, and finally lets `setSources` copy in the lines of new sources.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { findDocument, requestedDocument, type WarehouseDocument, warehouseOf } from './data';
import { transporters } from './masters';

export const editingOperations: Operations = {
  GetVoucherInformationByVoucherType: (request) => ({
    starting_number: warehouseOf(request).nextNumber(request.voucherType),
  }),

  /** Creates a document, or merges the body into the one that `guid_id` names. */
  voucher_insert_update(request) {
    // The identifying keys are taken out so that merging `fields` can't overwrite the guid or row
    // id.
    const { guid_id, row_id, multiple_orders, ...fields } = request.body;
    const sourceIds = request.text('multiple_orders').split(',').filter(Boolean);
    // Row ids are compared strictly, hence `Number`. An unknown source refuses the request before
    // anything is stored.
    const sources = sourceIds.map((id) => findDocument(request, Number(id)));

    if (guid_id === undefined) {
      const header = { ...fields, voucher_type: request.voucherType };
      const created = warehouseOf(request).addDocument({ header, createdBy: request.user.name });
      setSources(request, created, sources);
      return { guid_id: created.header.guid_id };
    }

    const document = requestedDocument(request, 'guid_id');
    // The guid and the row id must name the same document.
    if (document.header.row_id !== request.number('row_id')) refuse('There is no such document');
    if (document.header.voucher_status !== EnumTypes.VOUCHER_STATUS_TYPE.Pending) {
      refuse('Only a pending document can be changed');
    }
    Object.assign(document.header, fields);
    setSources(request, document, sources);
    return { guid_id };
  },
};

/** A source brings its lines along when it is first named; they are what can then be scanned. */
function setSources(request: BackendRequest, document: WarehouseDocument, sources: WarehouseDocument[]) {
  // Saving again with the same sources adds no lines twice, and the set drops a source that is
  // named twice.
  const added = [...new Set(sources)].filter((source) => !document.sources.includes(source));
  for (const { sku, ordered, done } of added.flatMap(({ lines }) => lines)) {
    // A source line with 0 ordered and 5 done arrives as 5 ordered, 0 done.
    warehouseOf(request).addLine(document, { sku, ordered: ordered || done, done: 0 });
  }
  document.sources = sources;
}

export const pincodeOperations: Operations = {
  BringServicePincodeCheck(request) {
    const transporter =
      transporters.find(({ id }) => id === request.number('partnerid')) ?? refuse('There is no such transporter');
    return transporter.serves.test(request.text('pincode'))
      ? {}
      : refuse(`${transporter.name} does not deliver to this pincode`);
  },
};
