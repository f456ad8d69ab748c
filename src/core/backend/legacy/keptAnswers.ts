import { logError } from '@/core/log';
import { ownerKeys } from '@/core/session/session';
import { localStore } from '@/platform/localStore';

const keyOf = (name: string) => `Answer:${name}`;

/** An answer is worth something to the same user, asking the same again. */
const ownerOf = (asked: unknown) => JSON.stringify([...ownerKeys(), asked]);

/** Keeps the newest answer under a name, for the next start of the app. */
export async function keepAnswer(name: string, asked: unknown, answer: unknown): Promise<void> {
  try {
    await localStore.setItem(keyOf(name), JSON.stringify({ owner: ownerOf(asked), answer }));
  } catch (error) {
    logError(error, 'keepAnswer');
  }
}

export async function recallAnswer<Answer>(name: string, asked: unknown): Promise<Answer | undefined> {
  try {
    const kept = JSON.parse((await localStore.getItem(keyOf(name))) || '{}') as { owner?: string; answer?: Answer };
    return kept.owner === ownerOf(asked) ? kept.answer : undefined;
  } catch (error) {
    logError(error, 'recallAnswer');
    return undefined;
  }
}
