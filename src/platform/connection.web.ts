/** Call before a request: tells from its error whether it certainly never reached the backend. */
export function watchRequest() {
  const wasOffline = !navigator.onLine;
  // The browser notices a new connection late: by then the request may have gone out over it.
  return (_error: unknown) => wasOffline && !navigator.onLine;
}
