import { get, post } from '@/core/backend/requests';
import { anyResponse, listUnder } from '@/core/backend/responses';
import { type APICallResult, dataOr, isSuccess, success } from '@/core/backend/result';
import { write } from '@/core/backend/write';
import { go } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';

/** How a reviewer voted on a photo; 0 means not yet. */
export const votes = { like: 1, dislike: 2 } as const;

const attachment = s.record({
  attachment_id: s.number,
  guid_id: s.text,
  attachment_type: s.text,
  attachment_url: s.text,
});
const section = s.record({ data: s.list({ attachments: s.list(attachment) }) });
const storedVote = s.record({ ReviewForId: s.number, is_liked: s.number, Comments: s.text });

type Attachment = s.Of<typeof attachment>;
export type TaskPhoto = Attachment & { is_liked: number; comments: string };

const photoReview = 2;

/** The rows of the stored-votes request, which differ by screen. */
const voteRows = {
  gallery: ({ attachment_id, guid_id }: Attachment) => ({ Id: attachment_id, guidId: guid_id, Type: photoReview }),
  deck: ({ attachment_id }: Attachment) => ({ Id: attachment_id, Type: photoReview }),
};

/** The photos among a task's answers, each with the last vote that it got. */
export async function loadTaskPhotos(taskId: number, view: keyof typeof voteRows): Promise<APICallResult<TaskPhoto[]>> {
  const sections = await get('get_transaction_details_by_processtaskid', taskId, listUnder('data', section));
  if (!isSuccess(sections)) return sections;
  const photos = sections.Response.flatMap(({ data }) => data)
    .flatMap(({ attachments }) => attachments)
    .filter(({ attachment_type }) => attachment_type.includes('image'));
  return success(photos.length > 0 ? await withVotes(photos, view) : []);
}

async function withVotes(photos: Attachment[], view: keyof typeof voteRows): Promise<TaskPhoto[]> {
  const body = { data: photos.map(voteRows[view]) };
  const result = await post('bring_reviews_for_activity_by_attachs', body, listUnder('Data', storedVote));
  if (!isSuccess(result)) toast('Earlier votes could not be loaded');
  const stored = new Map(dataOr(result, []).map((vote) => [vote.ReviewForId, vote]));
  return photos.map((photo) => {
    const vote = stored.get(photo.attachment_id);
    return { ...photo, is_liked: vote?.is_liked ?? 0, comments: vote?.Comments ?? '' };
  });
}

/** Repeatable: the last vote on a photo wins, and a late response must not swallow the tap for the next card. */
export const sendVote = ({ attachment_id }: TaskPhoto, is_liked: number) =>
  write(
    'InsertReviewForActivity',
    { Id: attachment_id, ReviewFor: photoReview, is_liked },
    { read: anyResponse, repeatable: true },
  );

/** Opens the grades and comments of one photo. */
export function openPhotoThread(photo: TaskPhoto) {
  go('FeedbackReview', { reference: { SelectedItem: { ...photo, taskGuid: photo.guid_id } }, flag: 'OnImage' });
}
