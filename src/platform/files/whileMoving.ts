/** How long a server may be silent, in milliseconds. */
export const patience = 30_000;

/**
 * Cancels a transfer, and rejects, once nothing has moved for too long. The transfer calls `moved` at each progress, and
 * can say how long the next one may take.
 */
export function whileMoving<Result>(
  transfer: (moved: (nextWithin?: number) => void) => Promise<Result>,
  cancel: () => void,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout>;
    const giveUp = () => {
      cancel();
      reject(new Error('The transfer no longer moves'));
    };
    const moved = (nextWithin = patience) => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, nextWithin);
    };
    moved();
    transfer(moved)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
