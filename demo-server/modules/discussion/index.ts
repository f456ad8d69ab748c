import { byId } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf } from '../organisation/data';
import { type Comment, discussionsOf } from './data';

const operations: Operations = {
  bring_transaction_feedbacks(request) {
    const guid_id = subjectOf(request);
    return { guid_id, level_one: threadOf(request, guid_id).map((comment) => asEntry(request, comment)) };
  },
  insert_transaction_feedback(request) {
    if (!request.text('transaction_guid_id')) refuse('The transaction is missing');
    const thread = threadOf(request, subjectOf(request));
    const parent = thread.find(({ id }) => id === request.number('feedback_row_id'));
    if (request.body.feedback_row_id && !parent) refuse('There is no such comment');
    const own = parent ? undefined : thread.find(({ user_id }) => user_id === request.user.row_id);
    const content = { date: timeStamp(), text: request.text('comments'), rating: request.number('rating_value') };
    if (own) {
      Object.assign(own, content, { isEdited: true });
      return { row_id: own.id };
    }
    const comment = discussionsOf(request).newComment({ user_id: request.user.row_id, ...content });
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

export const discussion: DemoModule = { operations: [operations] };

/** Tasks and photos are identified by guid, products by row id. */
const subjectOf = (request: BackendRequest) =>
  request.text('transaction_guid_id') || `product-${request.number('transaction_row_id')}`;

function threadOf(request: BackendRequest, subject: string): Comment[] {
  const { threads } = discussionsOf(request);
  const thread = threads.get(subject) ?? [];
  threads.set(subject, thread);
  return thread;
}

function asEntry(request: BackendRequest, comment: Comment) {
  const common = ({ guid, user_id, date, text }: Comment) => {
    const author = byId(organisationOf(request).users, user_id);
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
