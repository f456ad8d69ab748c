/** A seeded generator, so that the data is the same on every run. */
export function createRandom(seed: number) {
  let state = seed;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (from: number, to: number) => from + Math.floor(roll() * (to - from + 1));
  return {
    /** A whole number, both ends included. */
    between,
    /** One of the choices, which must not be empty. */
    pick: <T>(choices: readonly T[]) => choices[between(0, choices.length - 1)] as T,
    guid: () => 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => between(0, 15).toString(16)),
  };
}

export type Random = ReturnType<typeof createRandom>;

/** For rows that are the same in every tenant copy. `prefix` is the kind's own eight hexadecimal digits. */
export const fixedGuid = (prefix: string, id: number) => `${prefix}-0000-4000-8000-${String(id).padStart(12, '0')}`;
