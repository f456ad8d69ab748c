import { navigationRef } from '@/core/navigation/navigation';
import { openScreen } from '@/core/navigation/openScreen';
import { applyPreset } from '@/testing/preset';
import { Setup } from './push/push';
import type * as Native from './testHooks';

/** Offers functions such as `window.openScreen(name, params)` to end-to-end tests and the developer console. */
export const exposeTestHooks: typeof Native.exposeTestHooks = () => {
  Object.assign(window, {
    openScreen,
    applyPreset,
    goBack: () => navigationRef.goBack(),
    tapNotification: (data: Record<string, string>) => Setup.setInitialRoute(data),
  });
};
