import { browserSessionPersistence, initializeAuth } from 'firebase/auth';
import type * as Native from './cloudAuth';

/** The sign-in lasts as long as the tab. The SDK polls its longer-lived stores every second, for good. */
export const startCloudAuth: typeof Native.startCloudAuth = (app) =>
  initializeAuth(app, { persistence: browserSessionPersistence });
