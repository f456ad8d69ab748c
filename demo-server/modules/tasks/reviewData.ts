import { moduleData } from '../../server/module';

export const reviewsOf = moduleData(41, () => ({
  /** By the photo's attachment id: 1 for a like, 2 for a dislike. */
  votes: new Map<number, number>(),
}));
