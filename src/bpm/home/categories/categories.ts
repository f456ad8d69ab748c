import * as s from '@/core/backend/shape';
import { EnumTypes } from '@/core/constants/enums';
import type { Screens } from '@/core/navigation/navigation';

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

type Call<Name extends keyof Screens> = { [Each in Name]: [screen: Each, params: Screens[Each]] }[Name];

/** What a row of the level `type` opens: a further level, the search for a product, or its calendar of tasks. */
export function categoryTarget(row: TaskCategory, type: number): Call<'BPMAllBPM' | 'SKUSearch' | 'BPMTasksCalendar'> {
  const { name } = row;
  if (levels.includes(name)) return ['BPMAllBPM', { flag: name, type: row.type }];
  if (name === 'Launched Products' || name === 'Visits') return ['SKUSearch', { flag: name, type: row.type }];
  return [
    'BPMTasksCalendar',
    { params: { title: name, flag: 'AllCategories', statusId: Pending, type, dataRow: row } },
  ];
}
