import { EnumTypes } from '@/core/constants/enums';
import type { Destination } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';

/** A department, store, user, region or workflow with its pending tasks. */
export const taskCategory = s.record({
  name: s.text,
  /** A value of `MOBILE_CATEGORY_TYPE`. */
  type: s.number,
  row_id: s.number,
  guid_id: s.text,
  /** Absent on the first level, which shows no counts. */
  task_count: s.optional(s.number),
  /** The red badge; hidden at 0. */
  itemCount: s.number,
});
export type TaskCategory = s.Of<typeof taskCategory>;

const { department, store, user, region, workflow } = EnumTypes.MOBILE_CATEGORY_TYPE;
const { Pending } = EnumTypes.TASK_STATUS;

/** The level that "All Tasks" opens. */
export const firstLevel = [
  { name: 'Departments', type: department },
  { name: 'Stores', type: store },
  { name: 'Users', type: user },
  { name: 'Regions', type: region },
  { name: 'Workflow', type: workflow },
].map(taskCategory);

const levels = ['All Tasks', ...firstLevel.map(({ name }) => name)];

/** What a row of the level `type` opens: a further level, the search for a product, or its calendar of tasks. */
export function categoryTarget(row: TaskCategory, type: number): Destination {
  const { name } = row;
  if (levels.includes(name)) return { navigateTo: 'BPMAllBPM', params: { flag: name, type: row.type } };
  if (name === 'Launched Products' || name === 'Visits') {
    return { navigateTo: 'SKUSearch', params: { flag: name, type: row.type } };
  }
  return {
    navigateTo: 'BPMTasksCalendar',
    params: { params: { title: name, flag: 'AllCategories', statusId: Pending, type, dataRow: row } },
  };
}
