import type * as Native from './FirstButton';

/** A browser leaves the focus where it is. */
export const FirstButton: typeof Native.FirstButton = () => null;
