import { share } from '@/platform/files/share';
import { shareDownloads } from './sharing';

jest.mock('@/platform/files/share', () => ({ share: jest.fn() }));
jest.mock('@/platform/feedback');
jest.mock('@/platform/files/download', () => ({
  downloadBase64: async (url: string) => (url.includes('gone') ? Promise.reject(new Error('404')) : url.slice(-1)),
}));

test.each([
  [['https://a.test/A', 'http://a.test/B'], false, [['data:image/png;base64,A', 'data:image/png;base64,B']]],
  [['https://a.test/A', 'https://a.test/gone'], false, []],
  [['file:///data/app/S'], false, []],
  [['file:///data/app/S', 'https://a.test/gone', 'https://a.test/B'], true, [['data:image/png;base64,B']]],
])('sharing %j, skipping failed downloads: %s', async (urls, skipFailed, shares) => {
  jest.mocked(share).mockClear();
  await shareDownloads(
    {},
    urls.map((url) => ({ url, mime: 'image/png' })),
    { skipFailed },
  );
  expect(jest.mocked(share).mock.calls.map(([{ files }]) => files)).toEqual(shares);
});
