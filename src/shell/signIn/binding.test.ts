import { beginPending } from '@/core/backend/pending';
import { saveFromSignOut, unsavedAt } from '@/core/backend/unsaved';
import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { GetEncodeString } from '@/core/values/encoding';
import { type AppConfigAnswer, appConfig, bindingOf, isComplete, storeBinding } from './binding';

const tenant = appConfig({
  api_status_id: 200,
  DatabaseName: 'acme_db',
  OAuth: GetEncodeString('CL'),
  App_Key: 'BPM',
  App_Secret: 'rnw',
  Brand_Key: GetEncodeString('https://acme.test/api/'),
  Company_Name: 'Acme',
  Brand_Secret: null,
});
const phone = {
  name: 'Till 4',
  maker: 'Maker',
  model: 'M1',
  baseOs: 'Android 14',
  macAddress: '02:00:00:00:00:00',
  batteryLevel: 0.5,
  deviceId: null,
};

test('a binding keeps the tenant decoded for the app, and as received for the next start', () => {
  const { ConfigData, DeviceInfo, ...keys } = bindingOf('acme', tenant, phone);

  expect(keys).toEqual({
    DBName: 'acme_db',
    BrandUrlEncode: tenant.Brand_Key,
    LogInUrlEncode: '',
    BrandUrl: 'https://acme.test/api/',
    LogInUrl: '',
    OAuth: 'CL',
    SubDomain: '',
    AppType: 'bpm',
    InterfaceType: 'rnw',
  });
  const binding = JSON.parse(ConfigData);
  expect(binding).toMatchObject({ isConfigured: true, secretCode: 'acme', appKey: 'BPM', companyName: 'Acme' });
  expect(binding).not.toHaveProperty('subDomain');
  expect(JSON.parse(DeviceInfo)).toMatchObject({ deviceId: null, deviceName: 'Till 4', batteryLevel: 0.5 });
});

test('a binding forgets what was kept for the users of the last tenant', async () => {
  beginPending({ kind: 'action', kept: { place: 'task 1', read: () => 'answers' } });
  saveFromSignOut()();
  const session = GetGlobalConstants();
  expect(unsavedAt('task 1')).toBe('answers');
  await storeBinding('acme', tenant);
  SetGlobalConstants(session);
  expect(unsavedAt('task 1')).toBeUndefined();
});

test.each<keyof AppConfigAnswer>(['DatabaseName', 'OAuth', 'App_Key', 'App_Secret', 'Brand_Key'])(
  'a response without %s binds nothing',
  (field) => {
    expect(isComplete(tenant)).toBe(true);
    expect(isComplete({ ...tenant, [field]: '' })).toBe(false);
  },
);
