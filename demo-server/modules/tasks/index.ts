import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { statusCounts, statusList } from '../../server/statuses';
import { questionnaireOperations } from './answers';
import { tasksInScope } from './data';
import { nextTaskStatuses, reviewOperations } from './reviews';
import { taskListOperations } from './taskLists';

const statuses = Object.entries(EnumTypes.TASK_STATUS);

export const tasks: DemoModule = {
  operations: [questionnaireOperations, reviewOperations, taskListOperations],
  byVoucherType: {
    [QOVStringConsts.task]: {
      GetStatusByVoucherType: (request) => statusList(request, statuses),
      BringStatusByCurrentStatusId: (request) => nextTaskStatuses(request.number('item_row_id')),
      BringStatusWithCountByVoucherType: (request) => statusCounts(statuses, tasksInScope(request)),
    },
  },
};
