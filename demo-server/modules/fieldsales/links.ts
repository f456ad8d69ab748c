import dayjs from 'dayjs';
import { GetCorrespondingKey } from '@/core/values/lookups';
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { dayStamp, timeStamp } from '../../server/time';
import { organisationOf } from '../organisation/data';
import type { Task } from '../tasks/data';
import { visitProcesses } from '../tasks/questionnaires';
import { addTask } from '../tasks/taskLists';
import type { WarehouseDocument } from '../warehouse/data';
import { listRow } from '../warehouse/lists';
import { type FieldRecord, fieldRecordsOf, findRecord, ordersOf, statuses } from './data';
import { partiesOf } from './records';

const { VOUCHER_STATUS_TYPE, TASK_STATUS } = EnumTypes;

/** The visits with an order from an earlier day also have a task of each kind. */
const visitTasksOf = moduleData(92, (_random, scope) =>
  fieldRecordsOf(scope).flatMap((visit) => {
    const user = byId(organisationOf(scope).users, visit.field_user_row_id);
    if (!user || ordersOf(scope, visit).every(({ createdAt }) => createdAt >= dayStamp())) return [];
    return visitProcesses.map((process) => ({ visit, task: addTask(scope, process, user) }));
  }),
);

function orderItem(scope: TenantScope, order: WarehouseDocument) {
  const row = listRow(scope, order);
  return {
    order_number: row.number,
    order_date: row.created_date,
    order_guid: row.guid_id,
    order_row_id: row.row_id,
    status_id: row.voucher_status,
    status_name: GetCorrespondingKey(VOUCHER_STATUS_TYPE, row.voucher_status) || null,
    partner_name: row.primary_partner,
    quantity: row.quantity,
    price: row.total,
    total_items: row.total_items,
  };
}

/** The visit's number travels in `delivery_location`. */
function nextVisitItem(scope: TenantScope, visit: FieldRecord) {
  const { client, place } = partiesOf(scope, visit);
  return {
    order_date: visit.created_date,
    order_guid: visit.guid_id,
    order_row_id: visit.row_id,
    status_id: visit.status_id,
    status_name: GetCorrespondingKey(statuses, visit.status_id) || null,
    partner_name: client,
    facility_name: place,
    delivery_location: visit.voucher_number,
    date1: visit.from_date || null,
    purpose_type: visit.purpose_type,
    purpose_id: visit.purpose_id,
    purpose_note: visit.purpose_note || null,
  };
}

/** The payment is the amount entered in the questionnaire, if it has one. */
const taskItem = (scope: TenantScope, visit: FieldRecord, task: Task) => ({
  order_number: task.process.name,
  order_date: task.created,
  order_guid: task.guid_id,
  order_row_id: task.Id,
  order_status: task.status,
  status_id: TASK_STATUS[task.status],
  status_name: task.status,
  facility_name: partiesOf(scope, visit).place ?? task.store.name,
  payment: task.answers.map(({ ShortAnswer }) => Number(ShortAnswer)).find((amount) => amount > 0) ?? 0,
  expiry_date: timeStamp(dayjs(task.created).add(1, 'day')),
});

/** What is linked to a visit: orders, next visits and tasks. */
export const linkOperations: Operations = {
  bring_user_field_visit_map_list_all(request) {
    const visit = findRecord(request, request.text('guid'));
    const nextVisits = fieldRecordsOf(request).filter(({ field_visit_id }) => field_visit_id === visit.row_id);
    const sections = [
      { common_name: 'Orders', Data: ordersOf(request, visit).map((order) => orderItem(request, order)) },
      { common_name: 'Next Visits', Data: nextVisits.map((next) => nextVisitItem(request, next)) },
      ...visitProcesses.map((process) => ({
        common_name: process.name,
        Data: visitTasksOf(request)
          .filter((link) => link.visit === visit && link.task.process === process)
          .map(({ task }) => taskItem(request, visit, task)),
      })),
    ];
    return { Data: sections.filter(({ Data }) => Data.length > 0) };
  },

  bpm_process_list_by_type: (request) => ({
    Data: visitProcesses
      .filter(({ process_type }) => process_type === request.number('type_id'))
      .map(({ row_id, name }) => ({ row_id, name })),
  }),

  bring_user_field_vist_task_insert(request) {
    const visit = findRecord(request, request.text('guid_id'));
    const process = byId(visitProcesses, request.number('row_id')) ?? refuse('There is no such process');
    const task = addTask(request, process, request.user);
    visitTasksOf(request).push({ visit, task });
    return { row_id: task.Id };
  },
};
