import { share } from '@/platform/files/share';
import { shareDownloads } from './sharing';

jest.mock('@/platform/files/share', () => ({ share: jest.fn() }));
jest.mock('@/platform/feedback');
jest.mock('@/platform/files/download', () => ({
  downloadBase64: async (url: string) =>
    url.includes('gone') ? Promise.reject(new Error('404')) : url.slice('https://a.test/'.length),
}));

test.each([
  [['https://a.test/A', 'http://ab.test/B'], false, [['data:image/png;base64,A', 'data:image/png;base64,B']]],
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

test.each([
  ['\xff\xd8\xff\xe0', 'image/jpeg'],
  ['\x89PNG\r\n\x1a\n', 'image/png'],
  ['GIF89a', 'image/gif'],
  ['RIFF\x24\x10\0\0WEBPVP8 ', 'image/webp'],
  ['<svg xmlns', 'image/svg+xml'],
  ['RIFF\x24\x10\0\0WAVEfmt ', 'as/declared'],
])('a file that begins with %j is shared as %s', async (bytes, mime) => {
  await shareDownloads({}, [{ url: `https://a.test/${btoa(bytes)}`, mime: 'as/declared' }]);
  expect(share).toHaveBeenLastCalledWith({ files: [`data:${mime};base64,${btoa(bytes)}`] });
});
