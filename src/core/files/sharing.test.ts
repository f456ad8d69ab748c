/*
 * Checks which files `shareDownloads` hands to the share sheet, and under which type. The server
 * is simulated: the Base64 text at the end of an address is the content it returns.
 */
import { share } from '@/platform/files/share';
import { phoneFiles } from '@/testing/phoneFiles';
import { shareDownloads } from './sharing';

jest.mock('@/platform/files/share', () => ({ share: jest.fn() }));
jest.mock('@/platform/feedback');
jest.mock('react-native-blob-util', () => require('@/testing/phoneFiles').blobUtil);

beforeEach(() => {
  phoneFiles.respond = async (address) =>
    address.includes('gone') ? { status: 404, body: '' } : { body: Buffer.from(address.slice(15), 'base64') };
});

// Without `skipFailed`, one failure means that nothing is shared, even if an earlier file arrived.
// A `file:` URL fails like a missing download.
test.each([
  [
    ['https://a.test/AAAA', 'http://ab.test/BBBB'],
    false,
    [['data:image/png;base64,AAAA', 'data:image/png;base64,BBBB']],
  ],
  [['https://a.test/AAAA', 'https://a.test/gone'], false, []],
  [['file:///data/app/S'], false, []],
  [['file:///data/app/S', 'https://a.test/gone', 'https://a.test/BBBB'], true, [['data:image/png;base64,BBBB']]],
])('sharing %j, skipping failed downloads: %s', async (urls, skipFailed, shares) => {
  jest.mocked(share).mockClear();
  await shareDownloads(
    {},
    urls.map((url) => ({ url, mime: 'image/png' })),
    { skipFailed },
  );
  expect(jest.mocked(share).mock.calls.map(([{ files }]) => files)).toEqual(shares);
});

// RIFF also holds sound, so the last case must keep its declared type.
test.each([
  ['\xff\xd8\xff\xe0', 'image/jpeg'],
  ['\x89PNG\r\n\x1a\n', 'image/png'],
  ['GIF89a', 'image/gif'],
  ['RIFF\x24\x10\0\0WEBPVP8 ', 'image/webp'],
  ['<svg xmlns \xe2\x82\xb9', 'image/svg+xml'],
  ['RIFF\x24\x10\0\0WAVEfmt ', 'as/declared'],
])('a file that begins with %j is shared as %s', async (bytes, mime) => {
  await shareDownloads({}, [{ url: `https://a.test/${btoa(bytes)}`, mime: 'as/declared' }]);
  expect(share).toHaveBeenLastCalledWith({ files: [`data:${mime};base64,${btoa(bytes)}`] });
});
