import { log, logError } from '@/core/log';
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
import { openPendingTap, openWhenHome } from './pendingTap';
import { type ChannelInfo, channelInfoOf, channelOf, displayOf, notificationChannels, tapRouteOf } from './pushRoutes';

let isSetUp = false;

/** Every home calls this when it mounts. The first one of the process registers the handlers. */
async function initiateF() {
  // The navigators above the home register in their own effects, which run after the home's.
  queueMicrotask(openPendingTap);
  if (isSetUp) return;
  isSetUp = true;
  try {
    await handleMessages({ received: onMessageReceived, tapped: setInitialRoute });
    // In the background Android shows a message itself and never reads `channel_info`: it uses the message's own
    // `android.notification.channel_id`, and only if that channel already exists.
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
    if (route) openWhenHome(route);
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

/** Signals a message, also to users who switched notifications off. */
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
