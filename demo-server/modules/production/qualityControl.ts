import { byId } from '../../server/lists';
import { fixedGuid } from '../../server/random';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { userById } from '../organisation/data';
import { inspections } from '../tasks/questionnaires';
import { addTask } from '../tasks/taskLists';
import { routing } from './data';

/** Every check applies to every routing process, so its tasks are found under each of their codes. */
const qcProcesses = inspections.map((process) => ({ ...process, keywords: routing.map(({ name }) => name) }));

export const qualityControlOperations: Operations = {
  bring_pro_qc_processes: () => ({
    list_model: qcProcesses.map(({ row_id, name }) => ({
      id: row_id,
      guid_id: fixedGuid('9c0a41e7', row_id),
      code: `QC${row_id}`,
      name,
    })),
  }),
  /** The assignee comes in `pro_rout_bom_rawmtrl_id`; without one, the task is the caller's. */
  bring_pro_order_qc_task_insert(request) {
    const process = byId(qcProcesses, request.number('row_id')) ?? refuse('There is no such QC process');
    const userId = request.number('pro_rout_bom_rawmtrl_id') || request.user.row_id;
    const user = userById(request, userId);
    return { guid_id: addTask(request, process, user).guid_id };
  },
};
