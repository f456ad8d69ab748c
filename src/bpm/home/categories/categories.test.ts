import { categoryTarget, firstLevel, taskCategory } from './categories';

test.each([
  ['Stores', 'BPMAllBPM', { flag: 'Stores', type: 5 }],
  ['Launched Products', 'SKUSearch', { flag: 'Launched Products', type: 5 }],
  ['Riverside', 'BPMTasksCalendar', { params: { flag: 'AllCategories', statusId: 1, type: 3, title: 'Riverside' } }],
])('the category "%s" opens %s', (name, navigateTo, params) => {
  expect(categoryTarget(taskCategory({ name, type: 5, row_id: 8 }), 3)).toMatchObject({ navigateTo, params });
});

test('the first level has five categories', () => {
  expect(firstLevel.map(({ type }) => type)).toEqual([3, 5, 0, 6, 7]);
});
