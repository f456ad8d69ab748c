import { PredefinedColors } from '@/core/theme';
import type { ConfigData } from './binding';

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

/** The tenant's sign-in page, told which device asks. Without a page of its own, the tenant's address. */
export function signInPage(brandUrl: string, loginUrl: string, binding: Partial<ConfigData>): string {
  if (!loginUrl) return brandUrl;
  const query = Object.entries(queryFields).map(
    ([name, field]) => `${name}=${encodeURIComponent(binding[field] ?? '')}`,
  );
  const page = /^https?:/i.test(loginUrl) ? loginUrl : brandUrl + loginUrl;
  return `${page}/?${query.join('&')}`;
}

export const withoutQuery = (address: string) => address.replace(/[?#].*/, '');

/** What the page posts after a sign-in; `setting` asks for the configuration instead. */
export type WebLoginMessage = {
  setting?: boolean;
  session_token?: string;
  /** "2" and "3" are portals of several modules, with the modules' bar above or below the page. */
  dashboard_type?: string | number;
  dashboard_color?: string;
  /** Address and database name of the tenant's backend. */
  file_url?: string;
  data_url?: string;
  [field: string]: unknown;
};

/** The message, when it comes from the tenant's own page; any other page may post what it likes. */
export function trustedMessage(data: unknown, origin: string, brandUrl: string): WebLoginMessage | undefined {
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  return isRecord && origin === originOf(brandUrl) ? (data as WebLoginMessage) : undefined;
}

function originOf(address: string) {
  try {
    return new URL(address.toLowerCase()).origin;
  } catch {
    return undefined;
  }
}

const portals: Record<string, { appType: string; home: string }> = {
  2: { appType: 'multi', home: 'multi' },
  3: { appType: 'multiBottom', home: 'multi' },
};
const singlePortal = { appType: 'single', home: 'single' };

/** What the device keeps of a web sign-in, and the app type whose home opens. */
export function webSessionOf({ session_token: token, ...message }: WebLoginMessage & { session_token: string }) {
  const { appType, home } = portals[String(message.dashboard_type)] ?? singlePortal;
  const stored = {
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
    [home === 'multi' ? 'MultiAppData' : 'SingleAppData']: JSON.stringify(message),
    AppType: appType,
  };
  return { stored, home };
}
