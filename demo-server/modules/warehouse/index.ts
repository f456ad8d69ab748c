import type { DemoModule } from '../../server/module';
import { numberPrefixes } from './data';
import { headerOperations } from './headers';
import { pickerOperations } from './pickers';
import { statusOperations } from './statuses';

const forEachType = <Value>(value: Value) =>
  Object.fromEntries([...numberPrefixes.keys()].map((type) => [type, value]));

export const warehouse: DemoModule = {
  operations: [
    // One per line.
    pickerOperations,
  ],
  // Operations whose names other modules serve too, for their own voucher types.
  byVoucherType: forEachType({
    ...headerOperations,
    ...statusOperations,
  }),
};
