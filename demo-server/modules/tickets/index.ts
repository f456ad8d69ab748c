import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { listOperations } from './list';
import { pickerOperations } from './pickers';
import { raiseOperations } from './raise';
import { nextStatuses, statusOperations } from './statuses';

export const tickets: DemoModule = {
  operations: [listOperations, pickerOperations, raiseOperations],
  byVoucherType: {
    [QOVStringConsts.ticket]: statusOperations,
    [QOVStringConsts.JobCard]: { BringStatusByCurrentStatusId: nextStatuses },
  },
};
