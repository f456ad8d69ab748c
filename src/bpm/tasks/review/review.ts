import { noteChange } from '@/core/backend/changes';
import { post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { toast } from '@/platform/feedback';
import type { SubmittedTask } from '../screens';

export type Review = { statusId: number; rating: number; comment: string };

/**
 * Answers the function that sends a task's reviews and tells how it went: a new status with its rating, or a comment
 * alone. When the status has to be tried again, a rating that went through isn't.
 */
export function reviewerOf({ taskGuid, status_id }: SubmittedTask) {
  let lastRating = '';

  async function rate({ comment, rating }: Review) {
    const feedback = { transaction_guid_id: taskGuid, comments: comment, rating_value: rating };
    const text = JSON.stringify(feedback);
    if (text === lastRating) return;
    if (isSuccess(await post('insert_transaction_feedback', feedback))) lastRating = text;
    else toast('Rating failed!');
  }

  return async (review: Review): Promise<boolean> => {
    const isMove = review.statusId !== status_id;
    if (isMove) await rate(review);
    const result = await post('bring_process_status_approval', {
      guid_id: taskGuid,
      // The backend takes the new status under this name.
      voucher_type: review.statusId,
      status_message: review.comment,
    });
    const [done, failed] = isMove
      ? ['Status Changed successfully!', 'Status change failed!']
      : ['Commented successfully!', 'Comment failed!'];
    toast(isSuccess(result) ? done : failed);
    if (isSuccess(result)) noteChange();
    return isSuccess(result);
  };
}
