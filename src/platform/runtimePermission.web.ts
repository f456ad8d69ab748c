import type * as Native from './runtimePermission';

/** The browser asks by itself when the camera or the position is used. */
export const hasPermission: typeof Native.hasPermission = async () => true;
export const requestPermission: typeof Native.requestPermission = async () => true;
