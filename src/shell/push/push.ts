import { log, logError } from '@/core/log';
import { openByName } from '@/core/navigation/navigation';
import {
  createChannel,
  deleteChannel,
  dismissLocal,
  handleMessages,
  isChannelBlocked,
  listChannels,
  notificationsAllowed,
  type PushMessage,
  requestNotifications,
  scheduleLocal,
} from '@/platform/notifications';
import { vibrate } from '@/platform/vibrate';
import { type ChannelInfo, channelInfoOf, channelOf, displayOf, notificationChannels, tapRouteOf } from './pushRoutes';

let isSetUp = false;

/** Messages and taps are taken over by the first home of the process; later homes find that done. */
async function initiateF() {
  if (isSetUp) return;
  isSetUp = true;
  try {
    await handleMessages({ received: onMessageReceived, tapped: setInitialRoute });
    // While the app is in the background the system shows messages by itself, on the channels that exist.
    await Promise.all(notificationChannels.map(createChannel));
    await requestNotifications();
  } catch (error) {
    logError(error, 'Push messages');
  }
}

async function onMessageReceived(message: PushMessage) {
  NofSF();
  try {
    log('message : ', message.data.type);
    await channelCreationF(channelInfoOf(message));
    if (await checkNotificationPermission()) await scheduleLocal(displayOf(message));
  } catch (error) {
    logError(error, 'Message not shown');
  }
}

async function channelCreationF(info: ChannelInfo) {
  const channel = channelOf(info);
  try {
    await createChannel(channel);
    log('createdChannel : ', channel.id);
    return channel.id;
  } catch (error) {
    logError(error, 'Channel');
  }
}

function setInitialRoute(data: Record<string, unknown>) {
  try {
    const route = tapRouteOf(data);
    if (route) openByName(route.name, route.params);
  } catch (error) {
    logError(error, 'Tapped message');
  }
}

const openMessage = (message?: { data: Record<string, unknown> } | null) => {
  if (message) setInitialRoute(message.data);
};

async function checkNotificationPermission() {
  const isAllowed = await notificationsAllowed().catch(() => false);
  log(`Notification permissions has been ${isAllowed ? 'authorized' : 'denied'}`);
  return isAllowed;
}

/** Tells that a message came, also to those who switched notifications off. */
function NofSF() {
  vibrate(300);
}

/** The push service of the process. */
export const Setup = {
  initiateF,
  onMessageReceived,
  channelCreationF,
  getNotificationDisplayObjF: displayOf,
  setInitialRoute,
  onNotificationOpenedApp: openMessage,
  onInitialNotification: openMessage,
  onForeground: openMessage,
  async onBackground({ id, actionId }: { id: string; actionId?: string }) {
    if (actionId === 'mark-as-read') await dismissLocal(id);
  },
  checkNotificationPermission,
  checkChannelPermission: async (channelId = 'default') => !(await isChannelBlocked(channelId)),
  async deleteAllChannelsF() {
    for (const { id } of await listChannels()) {
      deleteChannel(id).catch((error) => logError(error, id));
    }
  },
  NofSF,
  /** Nobody has to configure the device anew at present. */
  async bringAllUsersToConfiguration() {},
  /** A sample, at 11:10 today. */
  async onCreateTriggerNotification() {
    const at = new Date();
    at.setHours(11, 10, 0, 0);
    await scheduleLocal({ title: 'Sample', body: 'Today at 11:10 AM', channelId: 'default', at });
  },
};
