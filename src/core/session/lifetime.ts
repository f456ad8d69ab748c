let number = 0;
const endings = new Set<() => void>();

/** Rises whenever a session ends or another begins. Work that began under another number must send nothing more. */
export const sessionNumber = () => number;

/** Whatever is still running goes no further. Every change of the token does this too. */
export function endSessionWork() {
  number += 1;
  for (const end of [...endings]) end();
}

export function onSessionEnd(listener: () => void): () => void {
  endings.add(listener);
  return () => endings.delete(listener);
}

/**
 * Settles like `work`, but never once the session has ended: a caller that awaits it takes no further step, which would
 * go out as the next user. It is for whatever can take as long as a sign-out. Clean-ups belong inside `work`.
 */
export function duringSession<Value>(work: Promise<Value>): Promise<Value> {
  const own = number;
  return new Promise((resolve, reject) => {
    work.then(
      (value) => {
        if (own === number) resolve(value);
      },
      (error) => {
        if (own === number) reject(error);
      },
    );
  });
}

/** For the few who outlive the session: resolves with undefined when it ends before the work does. */
export function orSessionEnd<Value>(work: Promise<Value>): Promise<Value | undefined> {
  let stop = () => {};
  const ended = new Promise<undefined>((resolve) => {
    stop = onSessionEnd(() => resolve(undefined));
  });
  return Promise.race([work, ended]).finally(() => stop());
}
