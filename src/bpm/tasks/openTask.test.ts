import { openMode, type TaskView } from './openTask';

const [pending, expired, submitted, approved] = [1, 2, 3, 6];

test.each<[TaskView, ReturnType<typeof openMode>[]]>([
  ['own', ['answer', undefined, 'read', 'read']],
  ['team', ['read', undefined, 'read', 'read']],
  ['calendar', ['answer', 'read', 'read', 'read']],
  ['report', ['read', 'read', 'read', 'read']],
])('opens pending, expired, submitted and approved tasks of the view "%s"', (view, modes) => {
  expect([pending, expired, submitted, approved].map((status) => openMode(status, view))).toEqual(modes);
});
