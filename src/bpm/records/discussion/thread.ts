import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { readDate } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import type { FeedbackTarget } from '../screens';

dayjs.extend(relativeTime);

const comment = {
  /** An entry's id; in a reply, the id of the entry that it belongs to. */
  parent_level_id: s.number,
  comment_guid: s.text,
  user_name: s.text,
  user_url: s.text,
  date: s.text,
  comments: s.text,
};

const reply = s.record({ ...comment, is_edited: s.boolean, c_like_count: s.number, c_dislike_count: s.number });

const entry = s.record({
  ...comment,
  user_parent_id: s.number,
  rating_value: s.number,
  is_edited_parent: s.boolean,
  like_count: s.number,
  dislike_count: s.number,
  level_two: s.list(reply),
});

export const thread = s.record({ guid_id: s.text, level_one: s.list(entry) });

export type FeedbackEntry = s.Of<typeof entry>;
export type FeedbackReply = s.Of<typeof reply>;
export type Comment = s.Of<typeof comment>;

/** A product has no guid until the response brings one. */
export const threadRequest = (target: FeedbackTarget | undefined) => ({
  transaction_guid_id: target ? target.taskGuid : '',
  transaction_row_id: target ? target.task_row_id : '',
  form_type: target ? target.form_type : '',
});

export const loadThread = (body: ReturnType<typeof threadRequest>) =>
  post('bring_transaction_feedbacks', body, envelope(thread));

/** A grade's `rating_value` is its position from 1; 0 is no grade. */
export const grades = ['C', 'B', 'B+', 'A', 'A+'].map((name, index) => ({ value: index + 1, name }));

/** The grade and comment that the user has saved. */
export function ownEntry(entries: FeedbackEntry[], userId: number) {
  const own = entries.findLast(({ user_parent_id }) => user_parent_id === userId);
  const grade = grades.find(({ value }) => value === own?.rating_value);
  return { grade: grade?.value ?? 0, comments: own?.comments ?? '' };
}

const likeFields = {
  like: 'like_count',
  dislike: 'dislike_count',
  rLike: 'c_like_count',
  rDislike: 'c_dislike_count',
} as const;

/** A like or dislike control, with the count that it shows. */
export type Vote = { kind: keyof typeof likeFields; count: number };
export type Votes = [like: Vote, dislike: Vote];

export const entryVotes = (row: FeedbackEntry): Votes => [
  { kind: 'like', count: row.like_count },
  { kind: 'dislike', count: row.dislike_count },
];

export const replyVotes = (row: FeedbackReply): Votes => [
  { kind: 'rLike', count: row.c_like_count },
  { kind: 'rDislike', count: row.c_dislike_count },
];

/** The backend takes the new count of the tapped control, and 0 for the other three. */
export const voteBody = (threadGuid: string, row: Comment, { kind, count }: Vote) => ({
  transaction_guid_id: threadGuid,
  feedback_row_id: row.parent_level_id,
  like_count: 0,
  dislike_count: 0,
  c_like_count: 0,
  c_dislike_count: 0,
  [likeFields[kind]]: count + 1,
  comment_guid: row.comment_guid,
});

/** "5 minutes ago". The backend's clock may be ahead of the phone's, which must not read "in a minute". */
export function ageOf(date: string, now = dayjs()) {
  const written = readDate(date);
  if (!written.isValid()) return '';
  return (written.isAfter(now) ? now : written).from(now);
}
