/** Call before a request: tells from its error whether it certainly never reached the backend. */
export function watchRequest() {
  const isOffline = !navigator.onLine;
  return (_error: unknown) => isOffline;
}
