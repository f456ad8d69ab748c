import { EnumTypes } from '@/core/constants/enums';
import type { ScreenName } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import type { Channel, LocalNotification, PushMessage } from '@/platform/notifications';

const { BACK_STORE_SR_STATUS, VOUCHER_TYPE } = EnumTypes;

const stockRequests = { statusId: BACK_STORE_SR_STATUS.All, voucherType: VOUCHER_TYPE.back_store_sr, masterType: 2 };

/** The screen that a tap opens, by the message's type. Nothing else can be opened by a message. */
const tapRoutes = new Map<string, { name: ScreenName; defaults?: object; params: s.Shape<object> }>([
  [
    'external_order',
    { name: 'BPMExternalOrderDetails', params: s.record({ orderDetailsFromList: { guid_id: s.text } }) },
  ],
  [
    'back_store_sr',
    {
      name: 'BPMBackStoreStockRequestList',
      defaults: stockRequests,
      params: s.record({
        statusId: s.number,
        voucherType: s.number,
        masterType: s.number,
        orderDetailsFromList: s.optional({ number: s.text }),
      }),
    },
  ],
]);

/** The two records arrive as JSON texts. */
const pushData = s.record({ type: s.text, voucher_params: s.text, channel_info: s.text });

/** Where a tapped message leads; its own parameters override the route's. Throws when they aren't JSON. */
export function tapRouteOf(data: unknown) {
  const { type, voucher_params } = pushData(data);
  const route = tapRoutes.get(type);
  if (!route) return undefined;
  const own = s.record({})(JSON.parse(voucher_params || '{}'));
  return { name: route.name, params: route.params({ ...route.defaults, ...own }) };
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

const channelInfo = s.record({ channel_id: s.text });
export type ChannelInfo = s.Of<typeof channelInfo>;

export function channelOf({ channel_id }: ChannelInfo): Channel {
  return notificationChannels.find(({ id }) => id === channel_id) ?? defaultChannel;
}

/** A message without its channel isn't meant to be shown: this throws. */
export function channelInfoOf({ data }: PushMessage): ChannelInfo {
  const info: unknown = JSON.parse(pushData(data).channel_info);
  if (!s.isRecord(info)) throw new Error('The message names no channel');
  return channelInfo(info);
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
