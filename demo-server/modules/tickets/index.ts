import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { pickerOperations } from './pickers';
import { statusOperations } from './statuses';

export const tickets: DemoModule = {
  operations: [pickerOperations],
  byVoucherType: { [QOVStringConsts.ticket]: statusOperations },
};
