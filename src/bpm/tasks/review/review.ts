import { perform } from '@/core/backend/write';
import type { SubmittedTask } from '../screens';

export type Review = { statusId: number; rating: number; comment: string };

const moveToasts = { done: 'Status Changed successfully!', failed: 'Status change failed!' };
const commentToasts = { done: 'Commented successfully!', failed: 'Comment failed!' };

/**
 * Returns the function that sends a task's review (a new status with its rating, or a comment alone) and resolves with
 * whether it is done. A retry of the status doesn't repeat a rating that was saved.
 */
export function reviewerOf({ taskGuid, status_id }: SubmittedTask) {
  let lastRating = '';

  async function rate({ comment, rating }: Review) {
    const feedback = { transaction_guid_id: taskGuid, comments: comment, rating_value: rating };
    const text = JSON.stringify(feedback);
    if (text === lastRating) return;
    const { outcome } = await perform('insert_transaction_feedback', feedback, {
      sets: taskGuid,
      failed: 'Rating failed!',
    });
    if (outcome === 'done') lastRating = text;
  }

  return async (review: Review): Promise<boolean> => {
    const isMove = review.statusId !== status_id;
    if (isMove) await rate(review);
    const approval = {
      guid_id: taskGuid,
      // The backend takes the new status under this name.
      voucher_type: review.statusId,
      status_message: review.comment,
    };
    const { outcome } = await perform('bring_process_status_approval', approval, {
      ...(review.comment ? { identity: taskGuid } : { sets: taskGuid }),
      ...(isMove ? moveToasts : commentToasts),
    });
    return outcome === 'done';
  };
}
