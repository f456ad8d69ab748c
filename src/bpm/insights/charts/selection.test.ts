import { openingFilter } from '@/core/filters/filters';
import { chartGroupOf, openingSelection, withFilter, withGroup } from './selection';

const filter = openingFilter();
const opened = openingSelection(filter);
const groups = [{ row_id: 7 }, { row_id: 8 }];

test.each([
  ['the first group at opening', opened, groups, 7],
  ['the chosen group after a filter', withFilter(withGroup(opened, 8), filter, false), groups, 8],
  ['the first group once they are reloaded', withFilter(withGroup(opened, 8), filter, true), groups, 7],
  ['nothing without groups', opened, [], undefined],
  ['group 0 after a filter without groups', withFilter(opened, filter, false), [], 0],
  [
    'the earlier group after their reload has failed',
    withFilter(withFilter(opened, filter, true, 8), filter, false),
    [],
    8,
  ],
])('the user group chart requests %s', (_, selection, loaded, expected) => {
  expect(chartGroupOf(selection, loaded)).toBe(expected);
});
