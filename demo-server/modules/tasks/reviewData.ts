import { moduleData } from '../../server/module';

/** What was said about a task, a photo or a product: one entry for each user, with replies to it. */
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
  /** By the guid of what is discussed. */
  threads: new Map<string, Comment[]>(),
  lastCommentId: 0,
}));
