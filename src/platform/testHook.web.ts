import type * as Native from './testHook';

declare global {
  interface Window {
    openScreen: Native.OpenScreen;
  }
}

/** Offers `window.openScreen(name, params)` to end-to-end tests and the developer console. */
export const exposeOpenScreen: typeof Native.exposeOpenScreen = (openScreen) => {
  window.openScreen = openScreen;
};
