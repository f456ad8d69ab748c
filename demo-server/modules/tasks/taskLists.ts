/*
 * Lists tasks in several forms and creates new ones. The lists start from the tenant's tasks,
 * narrow them with filters, and go either through `page`, which sorts, searches and pages them, or
 * through `byDay`, which groups them for a calendar. The category entries and the tasks behind an
 * entry use the same `categories` table, so both assign a task to the same entry. New tasks go
 * through `addTask`, which appends to the array from `tasksOf` that the lists read too.
 */
import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { paged, periodOf, searchedPage } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import { fixedGuid } from '../../server/random';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { day, dayStamp, timeStamp } from '../../server/time';
import { organisationOf, storeOf } from '../organisation/data';
import { type Task, tasksInScope, tasksOf } from './data';
import { processes } from './questionnaires';

const { TASK_STATUS, MOBILE_CATEGORY_TYPE } = EnumTypes;

/** Listing and assigning tasks. */
export const taskListOperations: Operations = {
  BringProcessWiseTasksbySearchData(request) {
    // Splitting an empty text gives one empty part. Without `filter(Boolean)` that would become
    // process id 0 and match nothing, whereas an empty list means all processes. '3,5' becomes [3,
    // 5].
    const processIds = request.text('tasks_ids').split(',').filter(Boolean).map(Number);
    return page(
      request,
      tasksInScope(request).filter(
        ({ process, status }) =>
          isWanted(status, request.number('task_status_id')) &&
          (processIds.length === 0 || processIds.includes(process.row_id)),
      ),
    );
  },
  BringProcessWiseTasksForASMbySearchData(request) {
    const [from, to] = [day(request.text('StartDate')), day(request.text('EndDate'))];
    return page(
      request,
      teamTasks(request).filter(({ status, created }) => {
        // Only the date part is compared, so both ends of the period are included, even a task
        // created late on the last day. The comparison is one of text and relies on dates written
        // with the year first.
        const date = created.slice(0, 10);
        return isWanted(status, request.number('StatusId')) && date >= from && date <= to;
      }),
    );
  },
  bring_vantric_useractivities_by_searchdata(request) {
    // An `Id` asks for the tasks of one category entry; without it the user gets their own. For an
    // unknown category type the lookup is undefined, which equals no id, so the list is empty.
    const isInCategory = categories[request.number('Visitor_Type')];
    const tasks = request.body.Id
      ? tasksOf(request).filter((task) => isInCategory?.(task) === request.number('Id'))
      : tasksOf(request).filter(({ user }) => user === request.user);
    return { Data: byDay(tasks.filter(({ status }) => isWanted(status, request.number('StatusId')))) };
  },
  // The guid is what `assignTask` expects back when a task is created from this list.
  bring_user_processes_by_process_type_dropdown_by_hierarchy: () => ({
    data: processes.map(({ row_id, name }) => ({ row_id, name, guid: processGuid(row_id) })),
  }),
  get_user_tasks_dropdown_by_hierarchy: () => ({ data: processes.map(({ row_id, name }) => ({ row_id, name })) }),
  bring_bpm_category_divisons(request) {
    const { Data, total_count } = paged(request, categoryEntries(request));
    return { data: Data, total_count };
  },
  CreateProcessTaskForOnce: (request) => ({ guid_id: assignTask(request, request.user).guid_id }),
  CreateProcessTaskForOnceForTeam(request) {
    if (!request.user.is_manager) refuse('Only managers give tasks to a team');
    // Everyone else in the manager's store gets a task of their own. An unknown process is refused
    // at the first colleague, before any task is added.
    for (const user of organisationOf(request).users) {
      if (user.store_id === request.user.store_id && user !== request.user) assignTask(request, user);
    }
    return {};
  },
};

/** The generic list doesn't say whose tasks it wants, so it gets those of the user's store. */
export const taskDocumentList: Operation = (request) => {
  const isInPeriod = periodOf(request);
  return page(
    request,
    teamTasks(request).filter(
      ({ status, created }) => isWanted(status, request.number('voucher_status')) && isInPeriod(created),
    ),
  );
};

/**
 * A wanted status of 0 means no filter.
 */
const isWanted = (status: Task['status'], wanted: number) => !wanted || TASK_STATUS[status] === wanted;

/**
 * The team is everyone whose store is the user's store, the user included. The assignee's store
 * counts here, not the one stored in the task.
 */
const teamTasks = (request: BackendRequest) =>
  tasksOf(request).filter(({ user }) => user.store_id === request.user.store_id);

function page(request: BackendRequest, tasks: Task[]) {
  // `sort` works in place, so it gets a copy and the caller's array keeps its order. Sorting comes
  // before paging, so that the first page has the newest tasks.
  const newestFirst = [...tasks].sort((one, other) => other.created.localeCompare(one.created));
  const { Data, total_count } = searchedPage(request, newestFirst, searchedTexts);
  return { Data: Data.map(asRow), Total: total_count };
}

/** The rows don't show the assignee, so the search includes it. */
const searchedTexts = ({ process, store, status, user }: Task) => [
  process.name,
  ...(process.keywords ?? []),
  store.name,
  store.code,
  status,
  user.name,
];

/**
 * The image is the first attachment found among the answers, in their order, or null if there is
 * none. An unfinished task has an empty `completed`, which is sent as null.
 */
const asRow = ({ Id, guid_id, process, store, status, created, completed, answers }: Task) => ({
  Id,
  guid_id,
  ProcessName: process.name,
  StoreName: store.name,
  StoreCode: store.code,
  Status: status,
  status_id: TASK_STATUS[status],
  CreatedOnUTC: created,
  CompletedAt: completed || null,
  process_type: process.process_type,
  image_url: answers.flatMap(({ Attachments }) => Attachments)[0]?.AttachmentURL ?? null,
});

/** A task's category id, by category type. */
const categories: Record<number, (task: Task) => number> = {
  // User and department come from the assignee, store and region from the task's own store.
  [MOBILE_CATEGORY_TYPE.user]: ({ user }) => user.row_id,
  [MOBILE_CATEGORY_TYPE.department]: ({ user }) => user.department_id,
  [MOBILE_CATEGORY_TYPE.store]: ({ store }) => store.row_id,
  [MOBILE_CATEGORY_TYPE.region]: ({ store }) => store.region_id,
  [MOBILE_CATEGORY_TYPE.workflow]: ({ process }) => process.row_id,
};

/** The entries of a category, each with its number of pending tasks. */
function categoryEntries(request: BackendRequest) {
  const type = request.number('request_for');
  const { users, departments, stores, regions } = organisationOf(request);
  // Has the same keys as `categories`. A new type must be added to both: missing here it is
  // refused, missing there its entries all count zero tasks.
  const entries: Record<number, { row_id: number; name: string }[]> = {
    [MOBILE_CATEGORY_TYPE.user]: users,
    [MOBILE_CATEGORY_TYPE.department]: departments,
    [MOBILE_CATEGORY_TYPE.store]: stores,
    [MOBILE_CATEGORY_TYPE.region]: regions,
    [MOBILE_CATEGORY_TYPE.workflow]: processes,
  };
  const today = dayStamp();
  const pending = tasksOf(request).filter(({ status }) => status === 'Pending');
  return (entries[type] ?? refuse(`Tasks have no category ${type}`)).map(({ row_id, name }) => {
    const tasks = pending.filter((task) => categories[type]?.(task) === row_id);
    // A subset of `task_count`: with five pending tasks, two of them created today, the entry has
    // a `task_count` of 5 and an `itemCount` of 2.
    const itemCount = tasks.filter(({ created }) => created.startsWith(today)).length;
    return { row_id, name, type, task_count: tasks.length, itemCount };
  });
}

/**
 * A status that isn't listed gets the fallback color in `byDay`.
 */
const statusColors: Partial<Record<Task['status'], string>> = {
  Pending: '#f0a030',
  Expired: '#d93a30',
  Submitted: '#60add3',
  Rejected: '#d93a30',
};

/** Tasks grouped by day, plus an empty list for tomorrow. */
function byDay(tasks: Task[]) {
  // Tomorrow's list is there even if there are no tasks at all. The other days are added when
  // their first task turns up, so they follow in the order of the tasks.
  const days: Record<string, object[]> = { [dayStamp(dayjs().add(1, 'day'))]: [] };
  for (const { Id, guid_id, process, user, status, created } of tasks) {
    const date = created.slice(0, 10);
    days[date] ??= [];
    // `amount` repeats the status id and `type` has the assignee's name. The expiry shown is one
    // day after creation: a task of 3 May, 9:00 AM expires on 04 May, 9:00 AM.
    days[date].push({
      id: Id,
      title: process.name,
      taskGuid: guid_id,
      amount: TASK_STATUS[status],
      status_id: TASK_STATUS[status],
      Status: status,
      category: status,
      ActivatedOn: dayjs(created).format('DD MMM, h:mm A'),
      expiresOn: dayjs(created).add(1, 'day').format('DD MMM, h:mm A'),
      type: user.name,
      color: statusColors[status] ?? '#02b8ab',
    });
  }
  return days;
}

/**
 * Derived from the id alone, so the guid sent in a list can be worked out again later without
 * being stored.
 */
const processGuid = (id: number) => fixedGuid('7d1c5a90', id);

function assignTask(request: BackendRequest, user: Task['user']): Task {
  // Compares the guid worked out for each process with the one sent. Only `processes` is searched,
  // so inspections and visit processes can't be assigned this way.
  const process = processes.find(({ row_id }) => processGuid(row_id) === request.text('guid_id'));
  return addTask(request, process ?? refuse('There is no such process'), user);
}

/** Adds a pending task, created now. */
export function addTask(scope: TenantScope, process: Task['process'], user: Task['user']): Task {
  // The new id is one above the highest, so 840 is followed by 841. This needs at least one task
  // in the list, because `Math.max` without arguments is -Infinity.
  const tasks = tasksOf(scope);
  const task: Task = {
    Id: Math.max(...tasks.map(({ Id }) => Id)) + 1,
    guid_id: randomUUID(),
    process,
    store: storeOf(scope, user),
    user,
    status: 'Pending',
    created: timeStamp(),
    completed: '',
    history: [],
    answers: [],
  };
  // Appending is enough, as `page` sorts by creation time itself.
  tasks.push(task);
  return task;
}
