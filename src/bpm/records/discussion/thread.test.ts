import dayjs from 'dayjs';
import { first } from '@/testing/samples';
import { ageOf, entryVotes, ownEntry, replyVotes, thread, threadRequest, voteBody } from './thread';

const entriesOf = (...level_one: object[]) => thread({ level_one }).level_one;

test.each([
  ['a task', { taskGuid: 't' }, '{"transaction_guid_id":"t"}'],
  ['a product', { task_row_id: 7, form_type: 1 }, '{"transaction_row_id":7,"form_type":1}'],
  ['no target', undefined, '{"transaction_guid_id":"","transaction_row_id":"","form_type":""}'],
])('the request for the thread of %s', (_name, target, body) => {
  expect(JSON.stringify(threadRequest(target))).toBe(body);
});

test("the user's last entry counts, and a rating outside the scale is no grade", () => {
  const entries = entriesOf(
    { user_parent_id: 1, rating_value: 2, comments: 'Old' },
    { user_parent_id: '1', rating_value: 5, comments: 'New' },
    { user_parent_id: 2, rating_value: 6, comments: null },
  );
  expect([1, 2, 3].map((userId) => ownEntry(entries, userId))).toEqual([
    { grade: 5, comments: 'New' },
    { grade: 0, comments: '' },
    { grade: 0, comments: '' },
  ]);
});

test('a vote sends its own count plus one, and the other three as 0', () => {
  const level_two = [{ parent_level_id: 9, comment_guid: 'r', c_like_count: 5, c_dislike_count: '7' }];
  const entry = first(entriesOf({ parent_level_id: 9, comment_guid: 'e', like_count: 3, level_two }));
  const reply = first(entry.level_two);
  const bodies = [
    ...entryVotes(entry).map((vote) => voteBody('t', entry, vote)),
    ...replyVotes(reply).map((vote) => voteBody('t', reply, vote)),
  ];
  expect(bodies.map((body) => Object.values(body))).toEqual([
    ['t', 9, 4, 0, 0, 0, 'e'],
    ['t', 9, 0, 1, 0, 0, 'e'],
    ['t', 9, 0, 0, 6, 0, 'r'],
    ['t', 9, 0, 0, 0, 8, 'r'],
  ]);
  expect(Object.keys(first(bodies)).join(' ')).toBe(
    'transaction_guid_id feedback_row_id like_count dislike_count c_like_count c_dislike_count comment_guid',
  );
});

test.each([
  ['2026-03-10 09:00:00', '3 hours ago'],
  ['2026-03-10 12:02:00', 'a few seconds ago'],
  ['', ''],
])('at noon a comment of "%s" is "%s"', (date, age) => {
  expect(ageOf(date, dayjs('2026-03-10T12:00:00'))).toBe(age);
});
