/** Only the browser build lets scripts drive the app; this one doesn't even bundle the hooks. */
export function exposeTestHooks() {}
