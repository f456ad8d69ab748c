/** The app's log. Tokens, passwords, one-time codes and device tokens never go in here. */
export function log(...entries: unknown[]) {
  console.log(...entries);
}

/** Logs an error's message. */
export function logError(error: unknown, where = '') {
  console.log(where, messageOf(error));
}

export function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}
