/*
 * Joins the ticket operations into one module and keeps the status operations apart by voucher
 * type. Job cards get just the next-status lookup, the same function that tickets use, since it
 * reads the view from the ticket it finds.
 */
import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { detailOperations } from './details';
import { fileOperations } from './files';
import { listOperations } from './list';
import { materialOperations } from './materials';
import { pickerOperations } from './pickers';
import { raiseOperations } from './raise';
import { nextStatuses, statusOperations } from './statuses';

export const tickets: DemoModule = {
  operations: [listOperations, pickerOperations, raiseOperations, detailOperations, fileOperations, materialOperations],
  byVoucherType: {
    [QOVStringConsts.ticket]: statusOperations,
    [QOVStringConsts.JobCard]: { BringStatusByCurrentStatusId: nextStatuses },
  },
};
