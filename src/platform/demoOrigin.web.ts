/** The demo tenant serves the web build itself. */
export const demoOrigin = globalThis.location?.origin ?? '';
