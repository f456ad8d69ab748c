import { EnumTypes } from '@/core/constants/enums';
import type { ScreenName } from '@/core/navigation/navigation';
import type { Channel, LocalNotification, PushMessage } from '@/platform/notifications';

const { BACK_STORE_SR_STATUS, VOUCHER_TYPE } = EnumTypes;

/** The screen that a tap opens, by the message's type. Nothing else can be opened by a message. */
const tapRoutes = new Map<unknown, { name: ScreenName; params?: object }>([
  ['external_order', { name: 'BPMExternalOrderDetails' }],
  [
    'back_store_sr',
    {
      name: 'BPMBackStoreStockRequestList',
      params: { statusId: BACK_STORE_SR_STATUS.All, voucherType: VOUCHER_TYPE.back_store_sr, masterType: 2 },
    },
  ],
]);

/** Where a tapped message leads; its own parameters go before the route's. */
export function tapRouteOf({ type, voucher_params }: Record<string, unknown>) {
  const route = tapRoutes.get(type);
  if (route) {
    const own = typeof voucher_params === 'string' && voucher_params ? JSON.parse(voucher_params) : {};
    return { name: route.name, params: { ...route.params, ...own } };
  }
}

const defaultChannel: Channel = { id: 'default', name: 'Default Channel', vibrationPattern: [500, 500] };

const backStoreRequest = { sound: 'back_store_sr.wav', passesDoNotDisturb: true, vibrationPattern: [3000, 5000] };

/** Messages name the channel that they come on. */
export const notificationChannels: readonly Channel[] = [
  { id: 'LocalSoundFile1', name: 'LocalSoundFile1', ...backStoreRequest },
  { id: 'BackStoreSRSound123', name: 'BackStoreSRSound123', ...backStoreRequest },
  { id: 'BackStoreSRSound', name: 'BackStoreSRSound', ...backStoreRequest },
  defaultChannel,
];

export type ChannelInfo = { channel_id?: string };

export function channelOf({ channel_id }: ChannelInfo): Channel {
  return notificationChannels.find(({ id }) => id === channel_id) ?? defaultChannel;
}

/** A message without its channel isn't meant to be shown: this throws. */
export function channelInfoOf({ data }: PushMessage): ChannelInfo {
  const info: unknown = JSON.parse(data.channel_info ?? '');
  if (typeof info !== 'object' || !info) throw new Error('The message names no channel');
  return info;
}

/** What the user sees of a message. Its data goes along, for the tap. */
export function displayOf(message: PushMessage): LocalNotification {
  const { channel_info, ...data } = message.data;
  return {
    title: message.notification?.title ?? '',
    body: message.notification?.body ?? '',
    channelId: channelOf(channelInfoOf(message)).id,
    color: 'red',
    data,
  };
}
