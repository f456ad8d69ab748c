import type { DemoModule } from '../../server/module';
import { numberPrefixes } from './data';
import { headerOperations } from './headers';
import { invoiceOperations } from './invoices';
import { dashboardOperations, documentList } from './lists';
import { pickerOperations } from './pickers';
import { statusOperations } from './statuses';

const forEachType = <Value>(value: Value) =>
  Object.fromEntries([...numberPrefixes.keys()].map((type) => [type, value]));

export const warehouse: DemoModule = {
  operations: [
    // One per line.
    dashboardOperations,
    pickerOperations,
  ],
  documentLists: forEachType(documentList),
  // Operations whose names other modules serve too, for their own voucher types.
  byVoucherType: forEachType({
    ...headerOperations,
    ...invoiceOperations,
    ...statusOperations,
  }),
};
