import { entriesBehind } from './createTaskMenu';

test.each([
  [{ name: 'Create Task', category: 'Sections' }, ['All Process', 'Sales', 'HR', 'Marketing']],
  [{ name: 'Sales', category: 'Departments' }, ['Stores']],
  [{ name: 'Stores', category: 'Sections' }, ['VM Guidelines']],
  [{ name: 'VM Guidelines', category: 'Divisions' }, []],
])('behind %j stand %j', (entry, names) => {
  expect(entriesBehind(entry).map(({ name }) => name)).toEqual(names);
});
