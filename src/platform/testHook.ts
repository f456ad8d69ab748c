/** Only the browser build lets scripts drive the app. */
export function exposeTestHooks(_hooks: object) {}
