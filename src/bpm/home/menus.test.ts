import { behindCategory, firstLevel } from './categories';
import { entriesBehind } from './createTaskMenu';

test.each([
  ['Stores', 'BPMAllBPM', { flag: 'Stores', type: 5 }],
  ['Launched Products', 'SKUSearch', { flag: 'Launched Products', type: 5 }],
  ['Riverside', 'BPMTasksCalendar', { params: { flag: 'AllCategories', statusId: 1, type: 3, title: 'Riverside' } }],
])('the category "%s" opens %s', (name, screen, params) => {
  const [opened, given] = behindCategory({ name, type: 5, row_id: 8 }, 3);
  expect(opened).toBe(screen);
  expect(given).toMatchObject(params);
});

test('tasks are divided in five ways', () => {
  expect(firstLevel.map(({ type }) => type)).toEqual([3, 5, 0, 6, 7]);
});

test.each([
  [{ name: 'Create Task', category: 'Sections' }, ['All Process', 'Sales', 'HR', 'Marketing']],
  [{ name: 'Sales', category: 'Departments' }, ['Stores']],
  [{ name: 'Stores', category: 'Sections' }, ['VM Guidelines']],
  [{ name: 'VM Guidelines', category: 'Divisions' }, []],
])('behind %j stand %j', (entry, names) => {
  expect(entriesBehind(entry).map(({ name }) => name)).toEqual(names);
});
