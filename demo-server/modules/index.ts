import type { Operations } from '../server/request';
import { alertOperations } from './home/alerts';
import { countOperations } from './home/counts';
import { dashboardOperations } from './home/dashboard';
import { insightOperations } from './home/insights';
import { shellOpenOperations, shellOperations } from './organisation/account';
import { coreOperations } from './organisation/dropdowns';
import { filterOperations } from './organisation/filters';
import { recordOperations } from './records/lists';
import { questionnaireOperations } from './tasks/answers';
import { reviewOperations } from './tasks/reviews';
import { taskListOperations } from './tasks/taskLists';
import { pickerOperations } from './tickets/pickers';

export const operations: Operations = {
  ...shellOperations,
  ...coreOperations,
  ...filterOperations,
  ...pickerOperations,
  ...recordOperations,
  ...questionnaireOperations,
  ...taskListOperations,
  ...reviewOperations,
  ...alertOperations,
  ...countOperations,
  ...insightOperations,
  ...dashboardOperations,
};

/** These need no session. */
export const openOperations: Operations = { ...shellOpenOperations };
