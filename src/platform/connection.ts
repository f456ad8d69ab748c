/** Call before a request: tells from its error whether it certainly never reached the backend. */
export const watchRequest = () => wasNotSent;

/** scripts/OneShotRequests.kt writes this text. Of a native exception, `fetch` passes on only the message. */
const wasNotSent = (error: unknown) => error instanceof Error && error.message.includes('Request not sent');
