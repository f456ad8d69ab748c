import type { Operations } from './ask';
import { shellOpenOperations, shellOperations } from './shell';

export const operations: Operations = { ...shellOperations };

/** These need no session. */
export const openOperations: Operations = { ...shellOpenOperations };
