import type { DemoModule } from '../../server/module';
import { numberPrefixes } from './data';
import { headerOperations } from './headers';

const forEachType = <Value>(value: Value) =>
  Object.fromEntries([...numberPrefixes.keys()].map((type) => [type, value]));

export const warehouse: DemoModule = {
  operations: [
    // One per line.
  ],
  // Operations whose names other modules serve too, for their own voucher types.
  byVoucherType: forEachType({
    ...headerOperations,
  }),
};
