/*
 * Bundles the task operations, document lists and status lookups into one module object. The same
 * document list serves two keys, and the tasks themselves stay with the data module.
 */
import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { statusCounts, statusList } from '../../server/statuses';
import { questionnaireOperations } from './answers';
import { tasksInScope } from './data';
import { nextTaskStatuses, reviewOperations } from './reviews';
import { taskDocumentList, taskListOperations } from './taskLists';

/**
 * Shared by the plain list and the counted one, so both start from the same statuses.
 */
const statuses = Object.entries(EnumTypes.TASK_STATUS);

export const tasks: DemoModule = {
  operations: [questionnaireOperations, reviewOperations, taskListOperations],
  // The distributor's task list sends type 0 unless its opener names one.
  documentLists: { 0: taskDocumentList, [QOVStringConsts.task]: taskDocumentList },
  byVoucherType: {
    [QOVStringConsts.task]: {
      GetStatusByVoucherType: (request) => statusList(request, statuses),
      BringStatusByCurrentStatusId: (request) => nextTaskStatuses(request.number('item_row_id')),
      // Counts just the tasks that the request's scope lets through, unlike the plain list, which
      // is given no tasks.
      BringStatusWithCountByVoucherType: (request) => statusCounts(statuses, tasksInScope(request)),
    },
  },
};
