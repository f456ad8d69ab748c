import { configData } from '@/core/session/binding';
import { signInPage, webSessionOf } from './webSession';

const brandUrl = 'https://portal.acme.test/api/';

test.each([
  ['sign-in', `${brandUrl}sign-in/`],
  ['https://login.acme.test/in', 'https://login.acme.test/in/'],
])('the sign-in page %s gets the device details, encoded', (loginUrl, page) => {
  const binding = configData({ appKey: 'single', deviceName: 'Ann & Ben=1' });
  const address = signInPage({ brandUrl, loginUrl, origins: [] }, binding);
  const { origin, pathname, searchParams } = new URL(address);
  expect(origin + pathname).toBe(page);
  expect(searchParams.get('device_name')).toBe('Ann & Ben=1');
  expect(searchParams.get('mac_add')).toBe('');
});

test('a tenant without a sign-in page opens at its base address', () => {
  expect(signInPage({ brandUrl, loginUrl: '', origins: [] }, configData({}))).toBe(brandUrl);
});

test.each([
  [undefined, 'single', 'single', 'SingleAppData'],
  ['2', 'multi', 'multi', 'MultiAppData'],
  ['3', 'multiBottom', 'multi', 'MultiAppData'],
] as const)('dashboard type %s', (dashboard_type, appType, home, messageKey) => {
  const message = { dashboard_type, session_token: 'secret', user_name: 'Ann', multi_app_data: [] };
  const session = webSessionOf(message);
  expect(session).toMatchObject({ home, stored: { AppType: appType, SessionToken: 'secret' } });
  expect(session?.stored[messageKey]).toContain('multi_app_data');
  expect(session?.stored[messageKey]).not.toContain('secret');
});
