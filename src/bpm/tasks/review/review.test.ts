import { ToastAndroid } from 'react-native';
import { SetGlobalConstants } from '@/core/session/session';
import { type Review, reviewerOf } from './review';

const approve: Review = { statusId: 6, rating: 4, comment: 'Well done' };
const comment: Review = { statusId: 3, rating: 0, comment: 'Add a photo' };

const rating = (rating_value: number) => ({
  transaction_guid_id: 'task-1',
  comments: 'Well done',
  rating_value,
});
const move = { guid_id: 'task-1', voucher_type: 6, status_message: 'Well done' };

/** Sends the reviews one after the other to a backend that refuses the named requests, counted from 1. */
async function send(reviews: Review[], refused: number[]) {
  const bodies: unknown[] = [];
  SetGlobalConstants({ DBName: 'demo' });
  global.fetch = (async (_address: string, { body }: { body: string }) => {
    bodies.push(JSON.parse(body));
    const response = refused.includes(bodies.length) ? { api_status_id: 400 } : { api_status_id: 200 };
    return { text: async () => JSON.stringify(response) };
  }) as unknown as typeof fetch;
  const toast = jest.mocked(ToastAndroid.show).mockReset();
  const review = reviewerOf({ id: 1, taskGuid: 'task-1', status_id: 3 });
  let isDone = false;
  for (const one of reviews) isDone = await review(one);
  return { bodies, toasts: toast.mock.calls.map(([text]) => text), isDone };
}

test.each<[string, Review[], number[], { bodies: unknown[]; toasts: string[]; isDone: boolean }]>([
  [
    'a comment alone keeps the status',
    [comment],
    [],
    {
      bodies: [{ guid_id: 'task-1', voucher_type: 3, status_message: 'Add a photo' }],
      toasts: ['Commented successfully!'],
      isDone: true,
    },
  ],
  [
    'a rating that was saved is not sent again with the status',
    [approve, approve],
    [2],
    {
      bodies: [rating(4), move, move],
      toasts: ['Status change failed!', 'Status Changed successfully!'],
      isDone: true,
    },
  ],
  [
    'a rating changed in between is',
    [approve, { ...approve, rating: 2 }],
    [2],
    {
      bodies: [rating(4), move, rating(2), move],
      toasts: ['Status change failed!', 'Status Changed successfully!'],
      isDone: true,
    },
  ],
  [
    'a refused rating is reported and does not stop the status',
    [approve],
    [1],
    { bodies: [rating(4), move], toasts: ['Rating failed!', 'Status Changed successfully!'], isDone: true },
  ],
])('%s', async (_name, reviews, refused, expected) => {
  expect(await send(reviews, refused)).toEqual(expected);
});
