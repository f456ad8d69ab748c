import dayjs from 'dayjs';
import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { paged } from '../../server/paging';
import { type BackendRequest, type Operations, Refusal } from '../../server/request';
import { reachedTasks, reachedTickets } from '../organisation/reach';
import type { Task } from '../tasks/data';
import { categories } from '../tasks/taskLists';
import type { Ticket, TicketStatus } from '../tickets/data';

const { TASK_STATUS, TICKET_STATUS, MOBILE_CATEGORY_TYPE } = EnumTypes;

/** The statuses that tickets go through here, of the many that there are. */
const ticketStatuses: TicketStatus[] = [
  'Open',
  'Pending',
  'Assigned',
  'WorkInProgress',
  'Onhold',
  'Resolved',
  'Closed',
];
const stationeryStatuses = (Object.keys(TICKET_STATUS) as TicketStatus[]).filter((name) =>
  name.startsWith('Stationary_'),
);

/** How much waits where. */
export const countOperations: Operations = {
  BringStatusWithCountByVoucherType(request) {
    if (request.number('voucher_type') === QOVStringConsts.task) {
      const names = (Object.keys(TASK_STATUS) as Task['status'][]).filter((name) => name !== 'All');
      return counted(names, TASK_STATUS, reachedTasks(request));
    }
    const names = request.number('los_filter_type') === 1 ? stationeryStatuses : ticketStatuses;
    return counted(names, TICKET_STATUS, reachedTickets(request));
  },
  bring_bpm_category_divisons(request) {
    const { Data, total_count } = paged(request, categoryEntries(request));
    return { data: Data, total_count };
  },
};

function counted<Name extends string>(
  names: readonly Name[],
  ids: Readonly<Record<Name, number>>,
  rows: readonly (Task | Ticket)[],
) {
  return names.map((name) => ({
    status_id: ids[name],
    status_name: name.replace(/^Stationary_/, '').replaceAll('_', ' '),
    count: rows.filter(({ status }) => status === name).length,
  }));
}

const categoryNames: Record<number, 'users' | 'departments' | 'stores' | 'regions' | 'processes'> = {
  [MOBILE_CATEGORY_TYPE.user]: 'users',
  [MOBILE_CATEGORY_TYPE.department]: 'departments',
  [MOBILE_CATEGORY_TYPE.store]: 'stores',
  [MOBILE_CATEGORY_TYPE.region]: 'regions',
  [MOBILE_CATEGORY_TYPE.workflow]: 'processes',
};

/** The entries of a category, with the tasks that wait there. */
function categoryEntries(request: BackendRequest) {
  const type = request.number('request_for');
  const name = categoryNames[type];
  if (!name) throw new Refusal(`Tasks have no category ${type}`);
  const today = dayjs().format('YYYY-MM-DD');
  const pending = request.data.tasks.filter(({ status }) => status === 'Pending');
  return request.data[name].map(({ row_id, name }) => {
    const waiting = pending.filter((task) => categories[type]?.(task) === row_id);
    const itemCount = waiting.filter(({ created }) => created.startsWith(today)).length;
    return { row_id, name, type, task_count: waiting.length, itemCount };
  });
}
