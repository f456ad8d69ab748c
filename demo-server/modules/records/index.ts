import { QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { recordsOf } from './data';

export const records: DemoModule = {
  operations: [{ get_dropdown_customer: (request) => ({ list_model: recordsOf(request).customers }) }],
  masterLists: {
    [QOVStringConsts.Customer]: voucherList((request) => recordsOf(request).customers),
    [QOVStringConsts.StoreLOS]: voucherList((request) =>
      recordsOf(request).missedSales.map(({ customer, store, reason, sku, ...row }) => ({
        ...row,
        email: customer.email,
        name: reason,
        the_sku: store.name,
        the_ean: store.code,
      })),
    ),
    [QOVStringConsts.QuickFeedback]: voucherList((request) =>
      recordsOf(request).feedback.map(({ customer, guid_id, created_date, status_id }) => ({
        guid_id,
        code: customer.name,
        name: customer.email,
        created_date,
        status_id,
      })),
    ),
    [QOVStringConsts.appointment]: voucherList((request) =>
      recordsOf(request).appointments.map(({ customer, store, user, name, ...row }) => ({
        ...row,
        name: `${name}, ${customer.name}`,
      })),
    ),
  },
};
