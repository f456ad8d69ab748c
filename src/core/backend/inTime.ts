export class TimeOut extends Error {}

/** Rejects when `work` takes too long; a later result is dropped. */
export function inTime<Value>(work: Promise<Value>, milliseconds: number): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new TimeOut()), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
