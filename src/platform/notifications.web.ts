import type * as Native from './notifications';

let tapped: Native.MessageHandlers['tapped'] = () => {};
const isAllowed = () => globalThis.Notification?.permission === 'granted';

/** The browser gets no push messages; the app's own notifications show where the user allowed them. */
export const handleMessages: typeof Native.handleMessages = async (handlers) => {
  tapped = handlers.tapped;
};

export const followPushToken: typeof Native.followPushToken = async () => {};
/** No permission prompt for messages that never come. */
export const requestNotifications: typeof Native.requestNotifications = async () => isAllowed();
export const notificationsAllowed: typeof Native.notificationsAllowed = async () => isAllowed();

export const scheduleLocal: typeof Native.scheduleLocal = async ({ title, body, data = {}, at = new Date() }) => {
  const id = String(Date.now());
  setTimeout(() => {
    if (isAllowed()) {
      new Notification(title, { body, tag: id }).onclick = () => tapped(data);
    }
  }, at.getTime() - Date.now());
  return id;
};

export const dismissLocal: typeof Native.dismissLocal = async () => {};
export const dismissAll: typeof Native.dismissAll = async () => {};
export const forgetLaunchTap: typeof Native.forgetLaunchTap = () => {};
export const createChannel: typeof Native.createChannel = async () => {};
export const listChannels: typeof Native.listChannels = async () => [];
export const deleteChannel: typeof Native.deleteChannel = async () => {};
export const isChannelBlocked: typeof Native.isChannelBlocked = async () => false;
