import { SetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { downloadFile } from '@/platform/files/download';
import { getExtention, RNFetchBlobGETCALL } from './downloads';

jest.mock('@/platform/files/download', () => ({
  folders: { DCIM: '/dcim', Download: '/download' },
  downloadFile: jest.fn(async ({ path }) => path),
}));
jest.mock('@/platform/storage/localStore', () => ({ localStore: { setItem: jest.fn() } }));
jest.mock('@/platform/feedback', () => ({ tell: jest.fn(), toast: jest.fn() }));
jest.mock('@/core/device/permissions', () => ({ request_write_external_storage_runtime_permission: async () => true }));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', ApiTokenValue: 'token', DBName: 'db' });
});

test.each([
  ['https://x.test/a/bill.pdf?v=1.2', 'pdf'],
  ['a.b.mp3 #t.x', 'mp3'],
  [' plain ', 'plain'],
])('the extension of "%s"', (address, extension) => expect(getExtention(address)).toBe(extension));

test("a document's number can't lead out of the folder", async () => {
  const saved = await RNFetchBlobGETCALL('pdf', 'g-1/1', { fileName: '../INV/24\\7 #8:a\n' });
  expect(saved).toEqual({ path: '/dcim/INV247 8a.pdf' });
});

test.each([
  ['pdf', false, 'https://t.test//pdf/g', true],
  ['https://t.test/files', true, 'https://t.test/files/g', true],
  ['https://t.test.evil.test/files', true, 'https://t.test.evil.test/files/g', false],
])('the session goes to the backend alone: %s', async (operation, isNonGlobalURL, address, knowsSession) => {
  await RNFetchBlobGETCALL(operation, 'g', { fileName: 'f', isNonGlobalURL });
  const request = jest.mocked(downloadFile).mock.lastCall?.[0];
  expect(request?.address).toBe(address);
  expect(request?.headers.Authorization).toBe(knowsSession ? 'Bearer token' : undefined);
  expect('DataBase' in (request?.headers ?? {})).toBe(knowsSession);
});

test.each([
  ['%PDF-1.7', { path: '/dcim/f.pdf' }, []],
  ['{"api_status_id":400,"messages":["Invoice é not found"]}', undefined, [['Invoice é not found']]],
  ['<html>Bad gateway</html>', undefined, [['Failed to download']]],
  ['', undefined, [['Failed to download']]],
  [
    '{"messages":["Please try with new Bearer Token - from Trevalo"]}',
    undefined,
    [['Session has been expired', { long: true }]],
  ],
])('only a PDF is kept: %s', async (content, saved, toasts) => {
  jest.useFakeTimers();
  jest.mocked(toast).mockClear();
  jest.mocked(downloadFile).mockImplementationOnce(async ({ path, check }) => {
    check?.(Buffer.from(content).toString('base64'));
    return path;
  });
  expect(await RNFetchBlobGETCALL('pdf', 'g', { fileName: 'f' })).toEqual(saved);
  expect(jest.mocked(toast).mock.calls).toEqual(toasts);
});
