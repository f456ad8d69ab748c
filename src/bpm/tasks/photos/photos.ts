import { get, post } from '@/core/backend/legacy/requests';
import { type APICallResult, isSuccess } from '@/core/backend/result';
import { go } from '@/core/navigation/navigation';
import { toast } from '@/platform/feedback';

/** How a reviewer voted on a photo; 0 or nothing means not yet. */
export const votes = { like: 1, dislike: 2 } as const;

export type TaskPhoto = {
  attachment_id: number;
  guid_id: string;
  attachment_type: string;
  attachment_url: string;
  is_liked?: number;
  comments?: string;
};

type Section = { data?: { attachments?: TaskPhoto[] }[] };
type StoredVote = { ReviewForId: number; is_liked: number; Comments: string };

const photoReview = 2;

/** What a task's stored votes are asked by. */
const voteRows = {
  gallery: ({ attachment_id, guid_id }: TaskPhoto) => ({ Id: attachment_id, guidId: guid_id, Type: photoReview }),
  deck: ({ attachment_id }: TaskPhoto) => ({ Id: attachment_id, Type: photoReview }),
};

/** The photos among a task's answers, each with the last vote that it got. */
export async function loadTaskPhotos(taskId: number, view: keyof typeof voteRows): Promise<APICallResult<TaskPhoto[]>> {
  const answers = await get<{ data?: Section[] }>('get_transaction_details_by_processtaskid', taskId);
  if (!isSuccess(answers)) return answers;
  const photos = photosOf(answers.Response.data);
  return { ...answers, Response: photos.length > 0 ? await withVotes(photos, view) : [] };
}

const photosOf = (sections: Section[] = []) =>
  sections
    .flatMap(({ data = [] }) => data)
    .flatMap(({ attachments = [] }) => attachments)
    .filter(({ attachment_type }) => attachment_type?.includes('image'));

async function withVotes(photos: TaskPhoto[], view: keyof typeof voteRows): Promise<TaskPhoto[]> {
  const result = await post<{ Data?: StoredVote[] }>('bring_reviews_for_activity_by_attachs', {
    data: photos.map(voteRows[view]),
  });
  if (!isSuccess(result)) {
    toast('Earlier votes could not be loaded');
    return photos;
  }
  const stored = new Map(result.Response.Data?.map((vote) => [vote.ReviewForId, vote]));
  return photos.map((photo) => {
    const vote = stored.get(photo.attachment_id);
    return vote ? { ...photo, is_liked: vote.is_liked, comments: vote.Comments } : photo;
  });
}

export const sendVote = async ({ attachment_id }: TaskPhoto, is_liked: number) =>
  isSuccess(await post('InsertReviewForActivity', { Id: attachment_id, ReviewFor: photoReview, is_liked }));

/** The grades and comments of one photo. */
export function openPhotoThread(photo: TaskPhoto) {
  go('FeedbackReview', { reference: { SelectedItem: { ...photo, taskGuid: photo.guid_id } }, flag: 'OnImage' });
}
