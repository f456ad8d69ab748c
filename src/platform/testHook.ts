export type OpenScreen = (name: string, params?: object) => void;

/** Only the browser build lets scripts open screens. */
export function exposeOpenScreen(_openScreen: OpenScreen) {}
