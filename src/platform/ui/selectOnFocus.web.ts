import type * as Native from './selectOnFocus';

/** `selectTextOnFocus` selects after a timeout here, and so overwrites a digit that a quick typist has already entered. */
export const selectOnFocus: typeof Native.selectOnFocus = {
  onFocus: ({ target }) => target instanceof HTMLInputElement && target.select(),
};

export const selectText: typeof Native.selectText = (input: unknown) =>
  input instanceof HTMLInputElement ? input.select() : undefined;
