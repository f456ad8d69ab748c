import type * as Native from './runtimePermission';

/** The browser asks by itself when the camera or the position is used. */
export const requestPermission: typeof Native.requestPermission = async () => true;
