import type * as Native from './inert';

export const inertProps: typeof Native.inertProps = (isInert) => ({ 'aria-hidden': isInert, inert: isInert });
