/** @jest-environment node */
import { deleteApp, initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInAnonymously } from 'firebase/auth';
import { connectDatabaseEmulator, getDatabase, limitToLast, onValue, push, query, ref, set } from 'firebase/database';
import {
  connectStorageEmulator,
  ref as fileRef,
  getDownloadURL,
  getStorage,
  uploadBytesResumable,
} from 'firebase/storage';
import { startDemo } from '../server';

// The SDK's statistics and keep-alive timers outlive `deleteApp`; they must not keep the test alive.
const { setTimeout: later, setInterval: repeat } = globalThis;
// An unref'd timer still fires while other work keeps the process running, but does not hold it
// open by itself.
globalThis.setTimeout = ((...wait: Parameters<typeof later>) => later(...wait).unref()) as typeof later;
globalThis.setInterval = ((...wait: Parameters<typeof repeat>) => repeat(...wait).unref()) as typeof repeat;

type Demo = Awaited<ReturnType<typeof startDemo>>;

let demo: Demo;
const app = initializeApp({ apiKey: 'demo', storageBucket: 'demo', databaseURL: 'http://127.0.0.1?ns=demo' });

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the emulators can only be connected once the
  // server is up, and before the first request of each service.
  demo = await startDemo({ port: 0 });
  connectAuthEmulator(getAuth(app), demo.url, { disableWarnings: true });
  connectStorageEmulator(getStorage(app), '127.0.0.1', demo.port);
  connectDatabaseEmulator(getDatabase(app), '127.0.0.1', demo.port);
});

afterAll(async () => {
  await deleteApp(app);
  await demo.close();
});

// The SDK sends a small file as one multipart request and a large one through a resumable session,
// so the two sizes cover both ways through storage.ts.
test.each([
  ['in one request', 10_000],
  ['in pieces', 1_500_000],
])('a file uploaded %s reports its progress and is served at its address', async (_how, size) => {
  // A period of 251 bytes does not divide chunk sizes that are powers of two, so swapped chunks
  // would change the content.
  const bytes = Uint8Array.from({ length: size }, (_, index) => index % 251);
  const target = fileRef(getStorage(app), `0000JAN2026DEMO/photo ${size}.jpg`);
  const upload = uploadBytesResumable(target, bytes, { contentType: 'image/jpg' });
  const progress: number[] = [];
  upload.on('state_changed', (state) => progress.push(state.bytesTransferred));
  await upload;

  const response = await fetch(await getDownloadURL(target));
  expect(response.headers.get('content-type')).toBe('image/jpg');
  expect(Buffer.from(await response.arrayBuffer()).equals(Buffer.from(bytes))).toBe(true);
  expect(progress.at(-1)).toBe(size);
});

test('a listener gets the last messages of a conversation as they are written', async () => {
  expect((await signInAnonymously(getAuth(app))).user.uid).toBeTruthy();
  const database = getDatabase(app);
  const chat = ref(database, 'chats/7');
  // Writing null deletes the conversation, so only the messages pushed below can be seen.
  await set(chat, null);
  for (const text of ['Good morning', 'Is the truck here?']) await push(chat, { text });

  const seen: string[][] = [];
  const stop = onValue(query(chat, limitToLast(2)), (state) => {
    seen.push(Object.values((state.val() ?? {}) as Record<string, { text: string }>).map(({ text }) => text));
  });
  // The server sends listeners the new state before it acknowledges the write, so the listener is
  // up to date when this resolves. With a limit of two, the third message displaces "Good
  // morning".
  await push(chat, { text: 'Yes, at the back' });
  stop();
  expect(seen.at(-1)).toEqual(['Is the truck here?', 'Yes, at the back']);
});
