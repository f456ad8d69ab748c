import type * as Native from './testHook';

/** Offers functions such as `window.openScreen(name, params)` to end-to-end tests and the developer console. */
export const exposeTestHooks: typeof Native.exposeTestHooks = (hooks) => {
  Object.assign(window, hooks);
};
