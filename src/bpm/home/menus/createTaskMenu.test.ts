import { submenuOf } from './createTaskMenu';

test.each([
  [{ name: 'Create Task', category: 'Sections' }, ['All Process', 'Sales', 'HR', 'Marketing']],
  [{ name: 'Sales', category: 'Departments' }, ['Stores']],
  [{ name: 'Stores', category: 'Sections' }, ['VM Guidelines']],
  [{ name: 'VM Guidelines', category: 'Divisions' }, []],
])('%j opens %j', (entry, names) => {
  expect(submenuOf(entry).map(({ name }) => name)).toEqual(names);
});
