import type { ConfigData } from '@/core/session/binding';
import {
  SetGlobalConstantsApiTokenValue,
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
} from '@/core/session/persistence';
import { type Portal, signInAddress } from '@/core/session/portal';
import { PredefinedColors } from '@/core/theme';
import * as s from '@/core/values/shape';
import { localStore, type StoredValues } from '@/platform/storage/localStore';

const queryFields = {
  app_key: 'appKey',
  app_id: 'appId',
  brand_id: 'brandId',
  device_id: 'deviceId',
  device_name: 'deviceName',
  mfg_name: 'manufacturerName',
  mac_add: 'macAddress',
  phone_model: 'phoneModel',
} as const satisfies Record<string, keyof ConfigData>;

/** The tenant's sign-in page with the device's details in its query, or the tenant's address if it has no such page. */
export function signInPage(portal: Portal, binding: ConfigData): string {
  const page = signInAddress(portal);
  if (!page) return portal.brandUrl;
  const query = Object.entries(queryFields).map(([name, field]) => `${name}=${encodeURIComponent(binding[field])}`);
  return `${page}/?${query.join('&')}`;
}

export const withoutQuery = (address: string) => address.replace(/[?#].*/, '');

/** What the page posts after a sign-in. It is stored for the web homes, so what it lacks stays missing. */
export const webLoginMessage = s.roundTrip({
  /** Opens the configuration screen. */
  setting: s.boolean,
  session_token: s.text,
  /** "2" and "3" are portals of several modules, with the modules' bar above or below the page. */
  dashboard_type: s.text,
  dashboard_color: s.text,
  /** Address and database name of the tenant's backend. */
  file_url: s.text,
  data_url: s.text,
  retail_logo: s.text,
  retail_logo_h: s.unknown,
  retail_logo_w: s.unknown,
  brand_logo: s.text,
  brand_logo_h: s.unknown,
  brand_logo_w: s.unknown,
  brand_text: s.text,
  user_name: s.text,
  user_email: s.text,
  user_id: s.unknown,
  user_phone: s.text,
});
type WebLoginMessage = s.Of<typeof webLoginMessage>;

const portals: Record<string, { appType: string; home: string }> = {
  2: { appType: 'multi', home: 'multi' },
  3: { appType: 'multiBottom', home: 'multi' },
};
const singlePortal = { appType: 'single', home: 'single' };

/** What the device keeps of a web sign-in, and the app type whose home opens. Undefined for any other message. */
export function webSessionOf({ session_token: token, ...message }: WebLoginMessage) {
  if (!token) return undefined;
  const { appType, home } = portals[String(message.dashboard_type)] ?? singlePortal;
  const stored: StoredValues = {
    ThemeColor: message.dashboard_color || PredefinedColors.brandPrimary,
    HeaderData: JSON.stringify({
      sLogo: message.retail_logo,
      cLogo: message.brand_logo,
      headerText: message.brand_text,
      sHeight: message.retail_logo_h,
      sWidth: message.retail_logo_w,
      cHeight: message.brand_logo_h,
      cWidth: message.brand_logo_w,
    }),
    SessionToken: token,
    ServerURL: message.file_url ?? '',
    DBName: message.data_url ?? '',
    UserData: JSON.stringify({
      userName: message.user_name,
      userEmail: message.user_email,
      userId: message.user_id,
      userPhone: message.user_phone,
    }),
    AppType: appType,
  };
  stored[home === 'multi' ? 'MultiAppData' : 'SingleAppData'] = JSON.stringify(message);
  return { stored, home };
}

/** Requests and the portal's pages take the session from now on. */
export async function storeWebSession(stored: StoredValues) {
  await localStore.setItems(stored);
  await Promise.all([SetGlobalConstantsApiTokenValue(), SetGlobalConstantsGlobalUrl(), SetGlobalConstantsDBName()]);
}
