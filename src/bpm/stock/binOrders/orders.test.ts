import { actionsFor } from './orders';

test.each([
  ['Open', 1, ['Accept']],
  ['Accepted', 2, ['Cancel', 'Start Pick']],
  ['Partially_picked', 3, ['Start Pick']],
  ['Closed', 5, ['Start Pick']],
  ['Cancelled', 6, []],
])('the buttons of an order that is %s', (_, status, expected) => {
  expect(actionsFor(status)).toEqual(expected);
});
