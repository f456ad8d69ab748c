import { periodOf } from '../../server/lists';
import type { BackendRequest } from '../../server/request';
import { organisationOf, type Store, type User } from '../organisation/data';
import { stateOf, statesOf, storeGroups, userGroupsOf } from '../organisation/filters';
import type { Activity } from './activities';

/** Whether an id is among those of a comma-joined field. An empty field allows all. */
function allowedBy(request: BackendRequest, field: string) {
  const ids = request.text(field).split(',').filter(Boolean).map(Number);
  return (id = 0) => ids.length === 0 || ids.includes(id);
}

const userFields = ['user_ids', 'user_group_ids', 'department_ids', 'los_filter_id'];

/** The users that a filter allows. `los_filter_id` is the user group of a chart; 0 allows all. */
function usersInFilter(request: BackendRequest): User[] {
  const groups = userGroupsOf(request);
  const chartGroup = request.number('los_filter_id');
  return organisationOf(request).users.filter(({ id, designation, department_id }) => {
    const group = groups.find(({ name }) => name === designation)?.row_id;
    return (
      allowedBy(request, 'user_ids')(id) &&
      allowedBy(request, 'department_ids')(department_id) &&
      allowedBy(request, 'user_group_ids')(group) &&
      (!chartGroup || group === chartGroup)
    );
  });
}

/** The stores that a filter allows. A filter by users allows the stores that they work in. */
export function storesInFilter(request: BackendRequest): Store[] {
  const users = userFields.some((field) => request.body[field]) ? usersInFilter(request) : undefined;
  const states = statesOf(request);
  return organisationOf(request).stores.filter(
    (store) =>
      allowedBy(request, 'store_ids')(store.id) &&
      allowedBy(request, 'region_ids')(store.region_id) &&
      allowedBy(request, 'state_ids')(states.find(({ name }) => name === stateOf(store))?.id) &&
      allowedBy(request, 'store_group_ids')(((store.id - 1) % storeGroups.length) + 1) &&
      (users?.some(({ store_id }) => store_id === store.id) ?? true),
  );
}

/** The activities within a request's period and filter. */
export function inFilter<Row extends Activity>(request: BackendRequest, activities: readonly Row[]): Row[] {
  const [stores, users] = [storesInFilter(request), usersInFilter(request)];
  const isInPeriod = periodOf(request);
  const isChosenProcess = allowedBy(request, 'tasks_ids');
  return activities.filter(
    ({ created, store, user, processId }) =>
      isInPeriod(created) &&
      stores.includes(store) &&
      (!user || users.includes(user)) &&
      (!processId || isChosenProcess(processId)),
  );
}
