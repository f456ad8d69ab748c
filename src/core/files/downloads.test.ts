/*
 * Runs the download functions against a simulated phone, `phoneFiles`, which stands in for both
 * the native download library and the cached files. A test sets `phoneFiles.respond` to choose
 * what the server sends, calls a function, then reads back the recorded requests, the names in
 * Downloads and the toasts. That state is shared by the tests, so it is reset before each one.
 */
import { Platform, ToastAndroid } from 'react-native';
import { SetGlobalConstants } from '@/core/session/session';
import { replaceInDownloads, writeFile } from '@/platform/files/download';
import { phoneFiles } from '@/testing/phoneFiles';
import { getExtention, RNFetchBlobGETCALL, saveToDownloads } from './downloads';

// Jest lifts these calls above the imports, so the factories require `phoneFiles` themselves
// instead of using the imported one.
jest.mock('react-native-blob-util', () => require('@/testing/phoneFiles').blobUtil);
jest.mock('expo-file-system', () => ({ File: require('@/testing/phoneFiles').CachedFile }));
jest.mock('@/platform/storage/localStore', () => ({ localStore: { setItem: jest.fn() } }));
jest.mock('@/core/device/permissions', () => ({ request_write_external_storage_runtime_permission: async () => true }));

beforeEach(() => {
  jest.clearAllMocks();
  phoneFiles.reset();
  phoneFiles.respond = async () => ({ body: '%PDF-1.7' });
  // `clearAllMocks` forgets calls but keeps implementations, so a version mocked by an earlier
  // test has to be set back here.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(30);
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', ApiTokenValue: 'token', DBName: 'db' });
});

const toasts = () => jest.mocked(ToastAndroid.show).mock.calls.map(([text]) => text);

// The query or fragment is cut off first, so the dot in `v=1.2` doesn't count. Without a dot,
// `lastIndexOf` gives -1 and the slice starts at 0, which returns the whole text, trimmed.
test.each([
  ['https://x.test/a/bill.pdf?v=1.2', 'pdf'],
  ['a.b.mp3 #t.x', 'mp3'],
  [' plain ', 'plain'],
])('the extension of "%s"', (address, extension) => expect(getExtention(address)).toBe(extension));

test("a document's number can't lead out of the folder", async () => {
  const saved = await RNFetchBlobGETCALL('pdf', 'g-1/1', { fileName: '../INV/24\\7 #8:a\n' });
  expect(saved?.path).toMatch(/^\/cache\/downloads\/\d+\/INV247 8a\.pdf$/);
});

test.each([
  ['pdf', false, 'https://t.test//pdf/g', true],
  ['https://t.test/files', true, 'https://t.test/files/g', true],
  ['https://t.test.evil.test/files', true, 'https://t.test.evil.test/files/g', false],
])('the session goes to the backend alone: %s', async (operation, isNonGlobalURL, address, knowsSession) => {
  await RNFetchBlobGETCALL(operation, 'g', { fileName: 'f', isNonGlobalURL });
  const [request] = phoneFiles.requests;
  expect(request?.address).toBe(address);
  expect(request?.headers.Authorization).toBe(knowsSession ? 'Bearer token' : undefined);
  expect('DataBase' in (request?.headers ?? {})).toBe(knowsSession);
});

// A JSON body supplies the toast through its `messages`, and the é shows that its bytes are
// decoded as UTF-8. A body that doesn't parse leaves the general text.
test.each([
  ['{"api_status_id":400,"messages":["Invoice é not found"]}', 'Invoice é not found'],
  ['<html>Bad gateway</html>', 'Failed to download'],
  ['', 'Failed to download'],
  ['{"messages":["Please try with new Bearer Token - from Trevalo"]}', 'Session has been expired'],
])('only a PDF is kept: %s', async (body, message) => {
  jest.useFakeTimers();
  phoneFiles.respond = async () => ({ body });
  expect(await RNFetchBlobGETCALL('pdf', 'g', { fileName: 'f' })).toBeUndefined();
  expect(toasts()).toEqual([message]);
  expect(phoneFiles.downloads).toEqual([]);
  jest.useRealTimers();
});

test.each([28, 30])("Android %i: a file is saved beside the user's own of that name", async (version) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  phoneFiles.files.set('/Download/बिल 1.pdf', "the user's");
  // The returned URI is that of the cached file, which keeps the plain name even where the copy in
  // Downloads is numbered.
  expect(await saveToDownloads('https://x.test/r', '../बिल 1.pdf')).toMatch(/^file:\/\/\/cache.*\/बिल 1\.pdf$/);
  // From Android 10, the system itself numbers equal names.
  expect(phoneFiles.downloads).toEqual([
    'बिल 1.pdf',
    expect.stringMatching(version < 29 ? /^बिल 1-\d+\.pdf$/ : /^बिल 1 \(1\)\.pdf$/),
  ]);
  expect(toasts()).toEqual(['Saved to Downloads']);
});

test.each([28, 30])('Android %i: what is downloaded again has one copy', async (version) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  for (const time of ['9:00', '10:00']) {
    // The content differs between the rounds, so equal bytes can't be why the invoice and the
    // order end up with one copy each.
    phoneFiles.respond = async () => ({ body: `%PDF-1.7 printed at ${time}` });
    await RNFetchBlobGETCALL('pdf', 'g', { fileName: 'INV-1' });
    await replaceInDownloads(await writeFile('Order-g.pdf', time), 'Order-g.pdf');
  }
  // The 10:00 response is still in place, so both saves bring the same bytes.
  for (const _ of [1, 2]) await saveToDownloads('https://x.test/p', 'photo.jpg');
  expect(phoneFiles.downloads).toEqual(['INV-1.pdf', 'Order-g.pdf', 'photo.jpg']);
});
