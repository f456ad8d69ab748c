import { getAuth } from 'firebase/auth';
import type * as Native from './cloudAuth';

export const startCloudAuth: typeof Native.startCloudAuth = (app) => getAuth(app);
