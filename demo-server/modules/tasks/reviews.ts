/*
 * Shows a task with its answers, moves it through review and keeps the votes on its photos. A
 * change of status is checked against the table `next` before `moveTask` carries it out, and the
 * same table tells which statuses can be offered. Votes are stored by attachment id, while
 * `answered` works these ids out anew for each request, so both depend on that numbering being
 * repeatable.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { byGuid } from '../../server/lists';
import { fixedGuid } from '../../server/random';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { moveTask, taskOf } from './answers';
import { answersPage } from './answersPage';
import { type Task, type TaskStatus, tasksOf } from './data';
import { reviewsOf } from './reviewData';

/** Reviews and photo votes. */
export const reviewOperations: Operations = {
  get_transaction_details_by_taskId_for_app(request) {
    const task = taskOf(request, Number(request.parameter));
    // The row id is 0 when review can't move the task any further: a submitted task 12 gives 12,
    // an approved one gives 0.
    return { guid_id: answersPage(task), row_id: next[task.status] ? task.Id : 0 };
  },
  get_task_history_by_task_id: (request) => ({ history: taskOf(request, Number(request.parameter)).history }),
  bring_process_status_approval(request) {
    const task = byGuid(tasksOf(request), request.text('guid_id'));
    const status = nameOf(request.number('voucher_type'));
    if (!task || !status) refuse('There is no such task');
    // Sending the current status skips both checks, so a message can be added by someone who isn't
    // a manager and in a status without further moves.
    if (status !== task.status) {
      if (!request.user.is_manager) refuse('Only managers change the status of a task');
      if (!next[task.status]?.includes(status)) refuse(`A task can't go from ${task.status} to ${status}`);
    }
    moveTask(request, task, status, request.text('status_message'));
    return {};
  },

  get_transaction_details_by_processtaskid(request) {
    const task = taskOf(request, Number(request.parameter));
    return { data: answered(task) };
  },
  InsertReviewForActivity(request) {
    // Votes are kept by photo and not by user, so a later vote replaces the earlier one.
    reviewsOf(request).votes.set(request.number('Id'), request.number('is_liked'));
    return {};
  },
  bring_reviews_for_activity_by_attachs: (request) => ({
    Data: request.list('data').flatMap(({ Id }) => {
      // A photo without a vote, or with a stored 0, is left out of the reply. The id is converted
      // to a number because the map's keys are numbers, and a text key wouldn't match.
      const is_liked = reviewsOf(request).votes.get(Number(Id));
      return is_liked ? [{ ReviewForId: Id, is_liked, Comments: '' }] : [];
    }),
  }),
};

/** The allowed status transitions during review. */
const next: Partial<Record<TaskStatus, TaskStatus[]>> = {
  Submitted: ['Reviewed_Commented', 'Approved', 'Rejected', 'Onhold'],
  Reviewed_Commented: ['Approved', 'Rejected', 'Onhold'],
  Onhold: ['Approved', 'Rejected'],
};

/**
 * Looks up the name by its number, the reverse of `TASK_STATUS`. An unknown number gives
 * undefined, which callers have to handle.
 */
const nameOf = (id: number) =>
  Object.entries(EnumTypes.TASK_STATUS).find(([, value]) => value === id)?.[0] as TaskStatus | undefined;

/**
 * An unknown id falls back to 'All', which has no entry in `next`, so the result is an empty list,
 * as it is for a status that ends the review.
 */
export const nextTaskStatuses = (statusId: number) =>
  (next[nameOf(statusId) ?? 'All'] ?? []).map((status_name) => ({
    status_id: EnumTypes.TASK_STATUS[status_name],
    status_name,
  }));

/** The questions with their answers' attachments. */
function answered({ Id, process, answers }: Task) {
  // Ids count through all sections: the photos of task 12 are 1201, 1202 and so on. Up to a
  // hundred photos stay clear of the next task's ids. Counting in the same order each time leads a
  // stored vote back to its photo.
  let attachment_id = Id * 100;
  return process.sections.map(({ tag_name, data }) => ({
    tag_name,
    data: data.map(({ question_id, question }) => ({
      question_id,
      question,
      attachments: (answers.find(({ QuestionId }) => QuestionId === question_id)?.Attachments ?? []).map((file) => ({
        attachment_id: ++attachment_id,
        guid_id: fixedGuid('5e0f3a52', attachment_id),
        attachment_type: file.AttachmentType,
        attachment_url: file.AttachmentURL,
      })),
    })),
  }));
}
