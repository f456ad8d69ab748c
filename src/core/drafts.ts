import { ownerKeys } from '@/core/session/session';
import { localStore } from '@/platform/localStore';
import { logError } from './log';

type Kept<Content> = { savedAt: number; content: Content };

export type Draft<Content> = {
  recall(): Promise<Kept<Content> | undefined>;
  /** Soon keeps what `read` answers then, instead of what was kept before; nothing when it answers undefined. */
  change(read: () => Content | undefined): void;
  /** Keeps at once what still waits. Tells whether something is kept. */
  flush(): boolean;
  drop(): void;
};

const prefix = 'Draft:';
const pause = 1000;
const longest = 14 * 24 * 60 * 60 * 1000;

/**
 * Input that isn't sent yet and outlives the app's process. It belongs to the user who is signed in now, even if the
 * session ends first; others who sign in on the device don't see it.
 */
export function openDraft<Content>(name: string): Draft<Content> {
  const key = prefix + JSON.stringify([...ownerKeys(), name]);
  let waiting: { read: () => Content | undefined; timer: ReturnType<typeof setTimeout> } | undefined;
  let isKept = false;

  const write = (content: Content | undefined) => {
    isKept = content !== undefined;
    const kept: Kept<Content | undefined> = { savedAt: Date.now(), content };
    const written = isKept ? localStore.setItem(key, JSON.stringify(kept)) : localStore.removeItem(key);
    written.catch((error) => logError(error, 'Draft'));
  };
  const flush = () => {
    if (waiting) {
      const { read, timer } = waiting;
      clearTimeout(timer);
      waiting = undefined;
      write(read());
    }
    return isKept;
  };

  return {
    async recall() {
      await dropOld();
      const kept = await readKept<Content>(key);
      isKept = kept !== undefined;
      return kept;
    },
    change(read) {
      waiting = { read, timer: waiting?.timer ?? setTimeout(flush, pause) };
    },
    flush,
    drop() {
      clearTimeout(waiting?.timer);
      waiting = undefined;
      write(undefined);
    },
  };
}

async function readKept<Content>(key: string): Promise<Kept<Content> | undefined> {
  try {
    return JSON.parse((await localStore.getItem(key)) || 'null') ?? undefined;
  } catch (error) {
    logError(error, 'Draft');
  }
}

/** Removes what nobody came back for, whoever wrote it. */
async function dropOld() {
  try {
    const keys = (await localStore.getAllKeys()).filter((key) => key.startsWith(prefix));
    for (const key of keys) {
      const { savedAt = 0 } = (await readKept(key)) ?? {};
      if (Date.now() - savedAt > longest) await localStore.removeItem(key);
    }
  } catch (error) {
    logError(error, 'Draft');
  }
}
