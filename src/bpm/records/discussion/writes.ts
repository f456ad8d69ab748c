import { perform } from '@/core/backend/write';
import { type Comment, type FeedbackEntry, type Vote, voteBody } from './thread';

export type OwnEntry = { comments: string; rating_value: number; form_type?: number | string };

const isDone = async (write: ReturnType<typeof perform>) => (await write).outcome === 'done';

/** Saves the user's grade and comment, replacing the earlier ones. Like the others, resolves with whether it is done. */
export const sendEntry = (threadGuid: string, entry: OwnEntry) =>
  isDone(
    perform(
      'insert_transaction_feedback',
      { transaction_guid_id: threadGuid, ...entry },
      { sets: threadGuid, done: 'Thanks for the rating!', failed: 'Your feedback was not saved.' },
    ),
  );

export const sendVote = (threadGuid: string, row: Comment, vote: Vote) =>
  isDone(
    perform('Update_like_dislike_transaction_feedback', voteBody(threadGuid, row, vote), {
      sets: [row.comment_guid, vote.kind],
      failed: 'Your vote was not saved.',
    }),
  );

export const sendReply = (threadGuid: string, { parent_level_id }: FeedbackEntry, comments: string) =>
  isDone(
    perform(
      'insert_transaction_feedback',
      { transaction_guid_id: threadGuid, comments, feedback_row_id: parent_level_id },
      // After a lost response, a corrected reply is still the same one.
      { identity: parent_level_id, failed: 'Your reply was not sent.' },
    ),
  );
