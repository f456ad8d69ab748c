import * as notifications from '@/platform/notifications';
import * as pendingTap from './pendingTap';
import { Setup } from './push';

const openWhenHome = jest.spyOn(pendingTap, 'openWhenHome').mockImplementation(() => {});
const scheduleLocal = jest.spyOn(notifications, 'scheduleLocal').mockResolvedValue('1');
const createChannel = jest.spyOn(notifications, 'createChannel');
const handleMessages = jest.spyOn(notifications, 'handleMessages');
const allowed = jest.spyOn(notifications, 'notificationsAllowed');
jest.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(() => {
  jest.clearAllMocks();
  allowed.mockResolvedValue(true);
});

const stockRequests = { statusId: 0, voucherType: 519, masterType: 2 };
const order = { orderDetailsFromList: { guid_id: 'a1' } };

test.each([
  [{ type: 'back_store_sr' }, ['BPMBackStoreStockRequestList', stockRequests]],
  [
    { type: 'back_store_sr', voucher_params: '{"statusId":"1"}' },
    ['BPMBackStoreStockRequestList', { ...stockRequests, statusId: 1 }],
  ],
  [{ type: 'external_order', voucher_params: JSON.stringify(order) }, ['BPMExternalOrderDetails', order]],
  [{ type: 'external_order', voucher_params: '{broken' }, undefined],
  [{ type: 'ProfileDashboard' }, undefined],
  [{}, undefined],
])('a tap on %j opens %j', (data, opened) => {
  Setup.setInitialRoute(data);
  expect(openWhenHome.mock.calls.map(([{ name, params }]) => [name, params])).toEqual(opened ? [opened] : []);
});

const message = (channel_info?: string) => ({
  notification: { title: 'Request 12', body: 'Two pairs for the fitting room' },
  data: { type: 'back_store_sr', ...(channel_info && { channel_info }) },
});

test.each([
  ['{"channel_id":"BackStoreSRSound"}', 'BackStoreSRSound', 'back_store_sr.wav'],
  ['{"channel_id":"unheard of"}', 'default', undefined],
  ['{}', 'default', undefined],
])('a message for %s comes on the channel %s', async (info, channelId, sound) => {
  await Setup.onMessageReceived(message(info));
  expect(createChannel.mock.calls[0]?.[0]).toMatchObject({ id: channelId });
  expect(createChannel.mock.calls[0]?.[0].sound).toBe(sound);
  expect(scheduleLocal).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Request 12', channelId, data: { type: 'back_store_sr' } }),
  );
});

test('a message without a channel, or to a user who wants none, isn’t shown', async () => {
  await Setup.onMessageReceived(message());
  allowed.mockResolvedValue(false);
  await Setup.onMessageReceived(message('{}'));
  expect(scheduleLocal).not.toHaveBeenCalled();
});

test('the first home registers, and prepares the channels for what comes while the app is closed', async () => {
  await Setup.initiateF();
  await Setup.initiateF();
  expect(handleMessages).toHaveBeenCalledTimes(1);
  expect(createChannel.mock.calls.map(([{ id }]) => id)).toContain('BackStoreSRSound');
});
