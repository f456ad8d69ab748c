import {
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  clearLastNotificationResponse,
  deleteNotificationChannelAsync,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getNotificationChannelAsync,
  getNotificationChannelsAsync,
  getPermissionsAsync,
  type NotificationResponse,
  type NotificationTaskPayload,
  registerTaskAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

/** A message of the push service, as the backend sent it. */
export type PushMessage = { notification?: { title?: string; body?: string }; data: Record<string, unknown> };

export type Channel = {
  id: string;
  name: string;
  /** File name of a sound packaged with the app; the system's own when absent. */
  sound?: string;
  passesDoNotDisturb?: boolean;
  vibrationPattern?: number[];
};

export type LocalNotification = {
  title: string;
  body: string;
  channelId: string;
  data?: Record<string, unknown>;
  color?: string;
  /** Shown at once when absent. */
  at?: Date;
};

export type MessageHandlers = {
  received(message: PushMessage): void | Promise<void>;
  /** With the data of the notification that the user tapped. */
  tapped(data: Record<string, unknown>): void;
};

const pushTask = 'push-message';
let handlers: MessageHandlers | undefined;

// The task gets every message in the foreground, but in the background only data messages: one with a `notification`
// part is shown by Android itself, on the channel in its `android.notification.channel_id`.
defineTask<NotificationTaskPayload>(pushTask, async ({ data: payload }) => {
  if (payload && !('actionIdentifier' in payload)) {
    const { dataString, ...data } = payload.data;
    await handlers?.received({ notification: payload.notification ?? undefined, data });
  }
});

function tap({ notification }: NotificationResponse) {
  const { content, trigger } = notification.request;
  const sent = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : undefined;
  // A response that stays is found again by the next `handleMessages`, and would open its screen a second time.
  clearLastNotificationResponse();
  handlers?.tapped({ ...sent, ...content.data });
}

/** Takes over all messages and taps from now on, and the tap that started the app. */
export async function handleMessages(next: MessageHandlers): Promise<void> {
  const isFirst = !handlers;
  handlers = next;
  if (isFirst) {
    setNotificationHandler({
      // The app displays push messages itself, through `scheduleLocal`.
      handleNotification: async ({ request: { trigger } }) => {
        const isOwn = !(trigger && 'remoteMessage' in trigger);
        return { shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: isOwn };
      },
    });
    addNotificationResponseReceivedListener(tap);
  }
  const response = getLastNotificationResponse();
  if (response) {
    tap(response);
  }
  // Last, so that the tap neither waits for it nor is lost when it fails.
  if (isFirst) await registerTaskAsync(pushTask);
}

/**
 * Reports the device's push token now, and whenever the service replaces it. Rejects on a device without the push
 * service; the browser has none.
 */
export async function followPushToken(onToken: (token: string) => void): Promise<void> {
  addPushTokenListener(({ data }) => onToken(String(data)));
  // The listener hears of this token too.
  await getDevicePushTokenAsync();
}

/** Android 13 shows nothing before the user agreed; the system asks once. */
export async function requestNotifications(): Promise<boolean> {
  return (await requestPermissionsAsync()).granted;
}

export async function notificationsAllowed(): Promise<boolean> {
  return (await getPermissionsAsync()).granted;
}

/** Shows a notification, now or at its time, and resolves with its id. */
export function scheduleLocal({ title, body, channelId, data, color, at }: LocalNotification): Promise<string> {
  return scheduleNotificationAsync({
    content: { title, body, data, color },
    trigger: at ? { type: SchedulableTriggerInputTypes.DATE, date: at, channelId } : { channelId },
  });
}

export function dismissLocal(id: string): Promise<void> {
  return dismissNotificationAsync(id);
}

export function dismissAll(): Promise<void> {
  return dismissAllNotificationsAsync();
}

/** Forgets the tap that started the app, if no handler has taken it yet. */
export function forgetLaunchTap(): void {
  clearLastNotificationResponse();
}

/** Creates a channel for urgent messages; one that exists keeps what the user has set. */
export async function createChannel({ id, name, sound, passesDoNotDisturb, vibrationPattern }: Channel): Promise<void> {
  await setNotificationChannelAsync(id, {
    name,
    // The key has to be missing for the system's own sound; null would silence the channel.
    ...(sound && { sound }),
    bypassDnd: passesDoNotDisturb,
    vibrationPattern,
    enableVibrate: true,
    importance: AndroidImportance.HIGH,
    lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    showBadge: true,
    enableLights: true,
    lightColor: '#ff0000',
  });
}

export async function listChannels(): Promise<{ id: string; name: string | null }[]> {
  return getNotificationChannelsAsync();
}

/** True where the user switched the channel off. */
export async function isChannelBlocked(id: string): Promise<boolean> {
  return (await getNotificationChannelAsync(id))?.importance === AndroidImportance.NONE;
}

export function deleteChannel(id: string): Promise<void> {
  return deleteNotificationChannelAsync(id);
}
