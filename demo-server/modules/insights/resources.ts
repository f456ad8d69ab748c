/*
 * Lists resources together with the number of pending tasks that belong to each. The caller
 * supplies an owns test that ties a row to a task. In resourceList the search comes first, then
 * the counting, and paging last.
 */
import { paged, searched } from '../../server/lists';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { type Task, tasksOf } from '../tasks/data';
import { processes } from '../tasks/questionnaires';

type Owns<Row> = (row: Row, task: Task) => boolean;

/** The backend sends a resource's number of pending tasks as its `Description`. */
function withPending<Row>(request: BackendRequest, rows: Row[], owns: Owns<Row>) {
  // Filtered once for the whole list, then scanned again for each row.
  const pending = tasksOf(request).filter(({ status }) => status === 'Pending');
  // Any Description that a row already has is replaced, because the new field follows the spread.
  return rows.map((row) => ({ ...row, Description: String(pending.filter((task) => owns(row, task)).length) }));
}

/** A master list of stores, users or regions. */
export const resourceList =
  <Row extends object>(rowsOf: (request: BackendRequest) => Row[], owns: Owns<Row>): Operation =>
  (request) =>
    paged(request, withPending(request, searched(request, rowsOf(request)), owns));

export const resourceOperations: Operations = {
  bring_mobile_processes: (request) => ({
    data: withPending(
      request,
      processes.map(({ row_id, name }) => ({ row_id, name, image_url: null })),
      ({ row_id }, { process }) => process.row_id === row_id,
    ),
  }),
};
