/*
 * Checks where uploads are stored, what the user is shown and which failures reach the caller. The
 * cloud store, the file reader and `fetch` are replaced, while the folder name and the GUID
 * parsing run for real on the binding kept in `localStore`. Overlay calls and system toasts go
 * into one list, `overlay`, so that a test can compare their order as well as their texts.
 */
import { ToastAndroid } from 'react-native';
import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { localStore } from '@/platform/storage/localStore';
import { getFirebaseFolderNameF, getNewGuidF, uploadDocGlobalF, uploadImageF } from './uploads';

/**
 * Jest lifts `jest.mock` above these constants and accepts outer variables in a factory if their
 * names start with `mock`. The arrow functions read them at call time, when they are set.
 */
const mockStoreInCloud = jest.fn();
jest.mock('./cloud', () => ({ storeInCloud: (...file: unknown[]) => mockStoreInCloud(...file) }));

const mockReadFile = jest.fn();
jest.mock('@/platform/files/files', () => ({ readFile: () => mockReadFile(), release: jest.fn() }));

let overlay: string[];
let requested: string[];

/** What the GUID service returns; an error where it can't be reached. */
function guidService(response: string | Error) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    // Drops the host, so the expected paths don't depend on the configured service. The request is
    // recorded before it can fail.
    requested.push(String(address).replace(/^.*\/api/, '/api'));
    if (response instanceof Error) throw response;
    return new Response(response);
  });
}

beforeEach(async () => {
  overlay = [];
  requested = [];
  // Months count from 0, so this is 31 March 2025, the last day of a folder. The functions left
  // real let promises and streams go on while the clock stands still.
  jest.useFakeTimers({ now: new Date(2025, 2, 31, 12), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(ToastAndroid, 'show').mockImplementation((text) => void overlay.push(`toast ${text}`));
  await localStore.setItem('ConfigData', '{"secretCode":"Shop-7"}');
  mockReadFile.mockReset().mockResolvedValue(new Blob(['picture']));
  mockStoreInCloud.mockReset().mockImplementation(async (path: string) => `https://cloud/${path}`);
  SetGlobalConstants({
    GlobalUIContexts: {
      ...GetGlobalConstants().GlobalUIContexts,
      GlobalUIStartF: ({ uiType }) => overlay.push(`start ${uiType}`),
      GlobalUIEndF: ({ message }) => overlay.push(`end ${message}`),
      GlobalToastF: ({ uiType, toastMessage }) => overlay.push(`toast ${uiType} ${toastMessage}`),
    },
  });
  // The service offers two GUIDs, of which an upload takes the first.
  guidService('["guid-1","guid-2"]');
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// The folder is `0000`, `Mar2025` and `Shop-7` joined and then put in capitals.
test('a file goes to the folder of its month and tenant, under a fresh name', async () => {
  expect(await uploadImageF('file:///photo.png')).toBe('https://cloud/0000MAR2025SHOP-7/guid-1.jpg');
  expect(mockStoreInCloud.mock.lastCall[2]).toBe('image/jpg');
  // No end is recorded: after a successful upload the overlay is left open for the caller to
  // close.
  expect(overlay).toEqual(['start 1']);

  jest.setSystemTime(new Date(2025, 3, 1));
  expect(await uploadDocGlobalF({ uri: 'content://bill' })).toBe('https://cloud/0000APR2025SHOP-7/guid-1.pdf');
  expect(mockStoreInCloud.mock.lastCall[2]).toBe('application/pdf');
  // Still the picture's entry alone, since a document's upload doesn't touch the overlay.
  expect(overlay).toEqual(['start 1']);
});

// Each case leaves `newPath` with an empty result, which ends the upload before the file is read.
// The picture's toast goes through the overlay (`toast 2`), the document's through the system.
test.each([
  ['no tenant is bound', () => localStore.setItem('ConfigData', '')],
  ['the GUID service is unreachable', () => guidService(new Error('Network request failed'))],
  ['the GUID service returns a page', () => guidService('<html>Bad gateway</html>')],
  ['the GUID service returns an empty list', () => guidService('[]')],
])('nothing is uploaded when %s', async (_case, prepare) => {
  await prepare();
  expect(await uploadImageF('file:///photo.jpg')).toBeUndefined();
  expect(overlay).toEqual(['start 1', 'end Upload guid failed!', 'toast 2 Please, try again!']);

  overlay = [];
  expect(await uploadDocGlobalF({ uri: 'file:///bill.pdf' })).toBeUndefined();
  expect(overlay).toEqual(['toast Please, try again!']);
  expect(mockStoreInCloud).not.toHaveBeenCalled();
});

// Once there is a path, errors are passed on instead of becoming `undefined`, so a caller has to
// handle both outcomes.
test.each([
  ['the file is gone', () => mockReadFile.mockRejectedValue(new Error('refused'))],
  ['the store refuses it', () => mockStoreInCloud.mockRejectedValue(new Error('refused'))],
])('the caller learns that %s, and the overlay closes', async (_case, prepare) => {
  prepare();
  await expect(uploadImageF('file:///photo.jpg')).rejects.toThrow('refused');
  expect(overlay).toEqual(['start 1', 'end Upload to FB failed!']);
  await expect(uploadDocGlobalF({ uri: 'file:///bill.pdf' })).rejects.toThrow('refused');
});

// The name still holds the month, so callers must look at `isCorrect` before they use it.
test('without a readable tenant the folder is marked as wrong', async () => {
  await localStore.setItem('ConfigData', '{broken');
  expect(await getFirebaseFolderNameF()).toEqual({ isCorrect: false, folderName: '0000MAR2025' });
});

// The count is added to the path from 2 upwards. The response comes back as raw text, which
// `guidsIn` parses.
test.each([
  [0, '/api/generate/v1'],
  [1, '/api/generate/v1'],
  [10, '/api/generate/v1/count/10'],
])('%i GUIDs are requested at %s', async (count, path) => {
  expect(await getNewGuidF(count)).toBe('["guid-1","guid-2"]');
  expect(requested).toEqual([path]);
});
