/*
 * Assembles the warehouse's operations into one module. Those with names of their own are
 * registered directly, while those whose names are shared are registered under each voucher type
 * in `numberPrefixes`. A type added to that map therefore gets its document list and typed
 * operations without a change here.
 */
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { numberPrefixes } from './data';
import { editingOperations, pincodeOperations } from './editing';
import { headerOperations } from './headers';
import { invoiceOperations } from './invoices';
import { lineChangeOperations, typedLineChanges, untypedLineChanges } from './lineChanges';
import { lineListOperations, typedLineLists } from './lineLists';
import { dashboardOperations, documentList } from './lists';
import { margins, marginType } from './masters';
import { pickerOperations } from './pickers';
import { stageOperations } from './stages';
import { statusOperations } from './statuses';

/**
 * All keys point to the same value, not to copies, so handlers must read the type from the
 * request.
 */
const forEachType = <Value>(value: Value) =>
  Object.fromEntries([...numberPrefixes.keys()].map((type) => [type, value]));

export const warehouse: DemoModule = {
  operations: [
    // One per line.
    dashboardOperations,
    lineChangeOperations,
    lineListOperations,
    pickerOperations,
    pincodeOperations,
    stageOperations,
  ],
  documentLists: forEachType(documentList),
  masterLists: {
    [marginType]: voucherList(
      () => margins,
      ({ name, code }) => [name, code],
    ),
  },
  // Operations whose names other modules serve too, for their own voucher types.
  byVoucherType: {
    0: untypedLineChanges,
    ...forEachType({
      ...editingOperations,
      ...headerOperations,
      ...invoiceOperations,
      ...statusOperations,
      ...typedLineChanges,
      ...typedLineLists,
    }),
  },
};
