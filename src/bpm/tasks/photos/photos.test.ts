import { SetGlobalConstants } from '@/core/session/session';
import { loadTaskPhotos } from './photos';

const file = (attachment_id: number, attachment_type: string) => ({
  attachment_id,
  attachment_type,
  guid_id: `photo-${attachment_id}`,
  attachment_url: `http://files/${attachment_id}`,
});

const answers = {
  api_status_id: 200,
  data: [
    { data: [{ attachments: [file(1, 'image/jpeg'), file(2, 'application/pdf')] }, { attachments: null }] },
    { data: [{ attachments: [file(3, 'image/png')] }] },
  ],
};
const stored = {
  api_status_id: 200,
  Data: [
    { ReviewForId: 3, is_liked: 1, Comments: '' },
    { ReviewForId: '3', is_liked: '2', Comments: 'Too dark' },
  ],
};

test('a task has the photos of all its answers, each with its last vote', async () => {
  SetGlobalConstants({ DBName: 'demo' });
  const bodies: unknown[] = [];
  global.fetch = (async (_address: string, { body }: { body?: string }) => {
    if (body) bodies.push(JSON.parse(body));
    return { text: async () => JSON.stringify(body ? stored : answers) };
  }) as unknown as typeof fetch;

  const { Response } = await loadTaskPhotos(7, 'gallery');
  await loadTaskPhotos(7, 'deck');
  expect(Response).toEqual([
    { ...file(1, 'image/jpeg'), is_liked: 0, comments: '' },
    { ...file(3, 'image/png'), is_liked: 2, comments: 'Too dark' },
  ]);
  expect(bodies).toEqual([
    {
      data: [
        { Id: 1, guidId: 'photo-1', Type: 2 },
        { Id: 3, guidId: 'photo-3', Type: 2 },
      ],
    },
    {
      data: [
        { Id: 1, Type: 2 },
        { Id: 3, Type: 2 },
      ],
    },
  ]);
});
