import { alertOperations } from './alerts';
import type { Operations } from './ask';
import { coreOperations } from './core';
import { countOperations } from './counts';
import { dashboardOperations } from './dashboard';
import { filterOperations } from './filters';
import { insightOperations } from './insights';
import { pickerOperations } from './pickers';
import { recordOperations } from './records';
import { reviewOperations } from './reviews';
import { shellOpenOperations, shellOperations } from './shell';
import { taskListOperations } from './taskLists';
import { questionnaireOperations } from './tasks';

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
