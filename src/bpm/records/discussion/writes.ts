import { perform, unknownOutcomeMessage } from '@/core/backend/write';
import { toast } from '@/platform/feedback';
import { type Comment, type FeedbackEntry, type Vote, voteBody } from './thread';

export type OwnEntry = { comments: string; rating_value: number; form_type?: number | string };

/** Saves the user's grade and comment, replacing the earlier ones. Resolves with whether that is confirmed. */
export const sendEntry = (threadGuid: string, entry: OwnEntry) =>
  overwrite(
    'insert_transaction_feedback',
    { transaction_guid_id: threadGuid, ...entry },
    { done: 'Thanks for the rating!', failed: 'Your feedback was not saved.' },
  );

export const sendVote = (threadGuid: string, row: Comment, vote: Vote) =>
  overwrite('Update_like_dislike_transaction_feedback', voteBody(threadGuid, row, vote), {
    failed: 'Your vote was not saved.',
  });

export async function sendReply(threadGuid: string, entry: FeedbackEntry, comments: string) {
  const body = { transaction_guid_id: threadGuid, comments, feedback_row_id: entry.parent_level_id };
  const { outcome } = await perform('insert_transaction_feedback', body, { failed: 'Your reply was not sent.' });
  return outcome === 'done';
}

/** Grades and votes set a value, so repeating one is harmless, and every tap has to go out. */
async function overwrite(operation: string, body: object, toasts: { done?: string; failed: string }) {
  const { outcome } = await perform(operation, body, { ...toasts, repeatable: true });
  if (outcome === 'unknown') toast(unknownOutcomeMessage, { long: true });
  return outcome === 'done';
}
