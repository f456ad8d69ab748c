import { EnumTypes } from '../../../src/core/constants/enums';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { findDocument, requestedDocument, warehouseOf } from './data';
import { transporters } from './masters';

export const editingOperations: Operations = {
  GetVoucherInformationByVoucherType: (request) => ({
    starting_number: warehouseOf(request).nextNumber(request.voucherType),
  }),

  /** Creates a document, or merges the body into the one that `guid_id` names. */
  voucher_insert_update(request) {
    const { guid_id, row_id, multiple_orders, ...fields } = request.body;
    const sourceIds = request.text('multiple_orders').split(',').filter(Boolean);
    const sources = sourceIds.map((id) => findDocument(request, Number(id)));

    if (guid_id === undefined) {
      const header = { ...fields, voucher_type: request.voucherType };
      const created = warehouseOf(request).addDocument({ header, sources, createdBy: request.user.name });
      return { guid_id: created.header.guid_id };
    }

    const document = requestedDocument(request, 'guid_id');
    if (document.header.row_id !== request.number('row_id')) refuse('There is no such document');
    if (document.header.voucher_status !== EnumTypes.VOUCHER_STATUS_TYPE.Pending) {
      refuse('Only a pending document can be changed');
    }
    Object.assign(document.header, fields);
    document.sources = sources;
    return { guid_id };
  },
};

export const pincodeOperations: Operations = {
  BringServicePincodeCheck(request) {
    const transporter =
      transporters.find(({ id }) => id === request.number('partnerid')) ?? refuse('There is no such transporter');
    return transporter.serves.test(request.text('pincode'))
      ? {}
      : refuse(`${transporter.name} does not deliver to this pincode`);
  },
};
