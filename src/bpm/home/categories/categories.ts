import { EnumTypes } from '@/core/constants/enums';
import type { Screens } from '@/core/navigation/navigation';

/** An entry of a category, with the tasks that wait there. */
export type TaskCategory = {
  name: string;
  /** A number of `MOBILE_CATEGORY_TYPE`. */
  type: number;
  row_id: number;
  guid_id?: string;
  task_count?: number;
  /** A red number beside the entry, where there are any. */
  itemCount?: number;
};

const { department, store, user, region, workflow } = EnumTypes.MOBILE_CATEGORY_TYPE;
const { Pending } = EnumTypes.TASK_STATUS;

/** The level that "All Tasks" opens. */
export const firstLevel: readonly TaskCategory[] = [
  { name: 'Departments', type: department, row_id: 0 },
  { name: 'Stores', type: store, row_id: 0 },
  { name: 'Users', type: user, row_id: 0 },
  { name: 'Regions', type: region, row_id: 0 },
  { name: 'Workflow', type: workflow, row_id: 0 },
];

const levels = ['All Tasks', ...firstLevel.map(({ name }) => name)];

type Call<Name extends keyof Screens> = { [Each in Name]: [screen: Each, params: Screens[Each]] }[Name];

/** What a row of the level `type` opens: a further level, the search for a product, or its calendar of tasks. */
export function behindCategory(row: TaskCategory, type: number): Call<'BPMAllBPM' | 'SKUSearch' | 'BPMTasksCalendar'> {
  const { name } = row;
  if (levels.includes(name)) return ['BPMAllBPM', { flag: name, type: row.type }];
  if (name === 'Launched Products' || name === 'Visits') return ['SKUSearch', { flag: name, type: row.type }];
  return [
    'BPMTasksCalendar',
    { params: { title: name, flag: 'AllCategories', statusId: Pending, type, dataRow: row } },
  ];
}
