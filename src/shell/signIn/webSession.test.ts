import { configData } from '@/core/session/binding';
import { portalOf } from '@/core/session/portal';
import { signInPage, trustedMessage, webSessionOf } from './webSession';

const brandUrl = 'https://Portal.acme.test/api/';

test('the sign-in URL carries the device details, encoded', () => {
  const page = signInPage(brandUrl, 'sign-in', configData({ appKey: 'single', deviceName: 'Ann & Ben=1' }));
  const { pathname, searchParams } = new URL(page);
  expect(pathname).toBe('/api/sign-in/');
  expect(searchParams.get('device_name')).toBe('Ann & Ben=1');
  expect(searchParams.get('mac_add')).toBe('');
  expect(signInPage(brandUrl, '', configData({}))).toBe(brandUrl);
});

test('only the portal can sign the user in', () => {
  const from = (sender: string) => trustedMessage('{"session_token":"token"}', sender, portalOf(brandUrl, ''));
  expect(from('https://portal.acme.test')).toEqual({ session_token: 'token' });
  expect(from('https://portal.acme.test.evil.test')).toBeUndefined();
});

test.each([
  [undefined, 'single', 'single', 'SingleAppData'],
  ['2', 'multi', 'multi', 'MultiAppData'],
  ['3', 'multiBottom', 'multi', 'MultiAppData'],
] as const)('dashboard type %s', (dashboard_type, appType, home, messageKey) => {
  const message = { dashboard_type, session_token: 'secret', user_name: 'Ann', multi_app_data: [] };
  const session = webSessionOf(message);
  expect(session).toMatchObject({ home, stored: { AppType: appType, SessionToken: 'secret' } });
  expect(session.stored[messageKey]).toContain('multi_app_data');
  expect(session.stored[messageKey]).not.toContain('secret');
});
