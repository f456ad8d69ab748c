import { moduleData } from '../../server/module';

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

export const reviewsOf = moduleData(41, () => ({
  /** By the photo's attachment id: 1 for a like, 2 for a dislike. */
  votes: new Map<number, number>(),
  /** By the guid of their subject. */
  threads: new Map<string, Comment[]>(),
  lastCommentId: 0,
}));
