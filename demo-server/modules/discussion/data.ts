import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { tasksOf } from '../tasks/data';

/** A comment on a task, photo or product. Each user has one per thread, plus replies. */
export type Comment = {
  id: number;
  guid: string;
  user_id: number;
  date: string;
  text: string;
  rating: number;
  isEdited: boolean;
  likes: number;
  dislikes: number;
  replies: Comment[];
};

/** Colleagues have commented on the tasks that await review; any other thread is created when it is first requested. */
export const discussionsOf = moduleData(42, (random, scope) => {
  let lastId = 0;
  const newComment = (content: Pick<Comment, 'user_id' | 'text'> & Partial<Comment>): Comment => ({
    id: ++lastId,
    guid: random.guid(),
    date: timeStamp(),
    rating: 0,
    isEdited: false,
    likes: 0,
    dislikes: 0,
    replies: [],
    ...content,
  });
  const ago = (minutes: number) => timeStamp(dayjs().subtract(minutes, 'minute'));

  const comments = () => [
    newComment({
      user_id: 3,
      date: ago(50),
      text: 'Thorough work. Two points are worth a second look before closing.',
      rating: 4,
      likes: 3,
      replies: [newComment({ user_id: 2, date: ago(35), text: 'Thanks, I will check them today.', likes: 1 })],
    }),
    newComment({ user_id: 4, date: ago(20), text: 'Done on time.', rating: 5, isEdited: true }),
  ];

  const submitted = tasksOf(scope).filter(({ status }) => status === 'Submitted');
  /** By the guid of their subject. */
  const threads = new Map(submitted.map(({ guid_id }) => [guid_id, comments()]));
  return { threads, newComment };
});
