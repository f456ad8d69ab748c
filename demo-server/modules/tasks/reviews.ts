import { randomUUID } from 'node:crypto';
import { EnumTypes } from '../../../src/core/constants/enums';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf } from '../organisation/data';
import { moveTask, taskOf } from './answers';
import { answersPage } from './answersPage';
import { type Task, type TaskStatus, tasksOf } from './data';
import { type Comment, reviewsOf } from './reviewData';

/** Reviews, photo votes and comments. */
export const reviewOperations: Operations = {
  get_transaction_details_by_taskId_for_app(request) {
    const task = taskOf(request, Number(request.parameter));
    return { guid_id: answersPage(task), row_id: next[task.status] ? task.Id : 0 };
  },
  get_task_history_by_task_id: (request) => ({ history: taskOf(request, Number(request.parameter)).history }),
  bring_process_status_approval(request) {
    const task = tasksOf(request).find(({ guid_id }) => guid_id === request.text('guid_id'));
    const status = nameOf(request.number('voucher_type'));
    if (!task || !status) refuse('There is no such task');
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
    reviewsOf(request).votes.set(request.number('Id'), request.number('is_liked'));
    return {};
  },
  bring_reviews_for_activity_by_attachs: (request) => ({
    Data: (request.body.data as { Id: number }[]).flatMap(({ Id }) => {
      const is_liked = reviewsOf(request).votes.get(Id);
      return is_liked ? [{ ReviewForId: Id, is_liked, Comments: '' }] : [];
    }),
  }),

  bring_transaction_feedbacks(request) {
    const guid_id = subjectOf(request);
    return { guid_id, level_one: threadOf(request, guid_id).map((comment) => asEntry(request, comment)) };
  },
  insert_transaction_feedback(request) {
    const thread = threadOf(request, subjectOf(request));
    const parent = thread.find(({ id }) => id === request.number('feedback_row_id'));
    if (request.body.feedback_row_id && !parent) refuse('There is no such comment');
    const own = parent ? undefined : thread.find(({ user_id }) => user_id === request.user.row_id);
    const content = { date: timeStamp(), text: request.text('comments'), rating: request.number('rating_value') };
    if (own) {
      Object.assign(own, content, { isEdited: true });
      return { row_id: own.id };
    }
    const comment = newComment(request, content);
    (parent?.replies ?? thread).push(comment);
    return { row_id: comment.id };
  },
  Update_like_dislike_transaction_feedback(request) {
    const comment = threadOf(request, subjectOf(request))
      .flatMap((one) => [one, ...one.replies])
      .find(({ guid }) => guid === request.text('comment_guid'));
    if (!comment) refuse('There is no such comment');
    comment.likes = request.number('like_count') || request.number('c_like_count') || comment.likes;
    comment.dislikes = request.number('dislike_count') || request.number('c_dislike_count') || comment.dislikes;
    return {};
  },
};

/** The allowed status transitions during review. */
const next: Partial<Record<TaskStatus, TaskStatus[]>> = {
  Submitted: ['Reviewed_Commented', 'Approved', 'Rejected', 'Onhold'],
  Reviewed_Commented: ['Approved', 'Rejected', 'Onhold'],
  Onhold: ['Approved', 'Rejected'],
};

const nameOf = (id: number) =>
  Object.entries(EnumTypes.TASK_STATUS).find(([, value]) => value === id)?.[0] as TaskStatus | undefined;

export const nextTaskStatuses = (statusId: number) =>
  (next[nameOf(statusId) ?? 'All'] ?? []).map((status_name) => ({
    status_id: EnumTypes.TASK_STATUS[status_name],
    status_name,
  }));

/** The questions with their answers' attachments. */
function answered({ Id, process, answers }: Task) {
  let attachment_id = Id * 100;
  return process.sections.map(({ tag_name, data }) => ({
    tag_name,
    data: data.map(({ question_id, question }) => ({
      question_id,
      question,
      attachments: (answers.find(({ QuestionId }) => QuestionId === question_id)?.Attachments ?? []).map((file) => ({
        attachment_id: ++attachment_id,
        guid_id: `5e0f3a52-6d0b-4f57-8c11-${String(attachment_id).padStart(12, '0')}`,
        attachment_type: file.AttachmentType,
        attachment_url: file.AttachmentURL,
      })),
    })),
  }));
}

/** Tasks and photos are identified by guid, products by row id. */
const subjectOf = (request: BackendRequest) =>
  request.text('transaction_guid_id') || `product-${request.number('transaction_row_id')}`;

function threadOf(request: BackendRequest, subject: string): Comment[] {
  const { threads } = reviewsOf(request);
  const thread = threads.get(subject) ?? [];
  threads.set(subject, thread);
  return thread;
}

function newComment(request: BackendRequest, content: Pick<Comment, 'date' | 'text' | 'rating'>): Comment {
  return {
    id: ++reviewsOf(request).lastCommentId,
    guid: randomUUID(),
    user_id: request.user.row_id,
    isEdited: false,
    likes: 0,
    dislikes: 0,
    replies: [],
    ...content,
  };
}

function asEntry(request: BackendRequest, comment: Comment) {
  const common = ({ guid, user_id, date, text }: Comment) => {
    const author = organisationOf(request).users.find(({ row_id }) => row_id === user_id);
    return { user_name: author?.name, user_url: author?.image, date, comments: text, comment_guid: guid };
  };
  return {
    ...common(comment),
    parent_level_id: comment.id,
    user_parent_id: comment.user_id,
    rating_value: comment.rating,
    is_edited_parent: comment.isEdited,
    like_count: comment.likes,
    dislike_count: comment.dislikes,
    level_two: comment.replies.map((reply) => ({
      ...common(reply),
      parent_level_id: comment.id,
      is_edited: reply.isEdited,
      c_like_count: reply.likes,
      c_dislike_count: reply.dislikes,
    })),
  };
}
