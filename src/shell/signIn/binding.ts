import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { emptyUser } from '@/core/session/user';
import { GetDecodeString } from '@/core/values/encoding';
import { type Device, device } from '@/platform/device';
import { localStore } from '@/platform/localStore';
import { settings } from '@/settings';
import { recordOf } from './launch';

/** What the configuration service tells of a tenant; `OAuth`, the `Brand_` fields and `Sub_Domain` are double Base64. */
export type AppConfigAnswer = {
  api_status_id: number;
  status_message?: string;
  DatabaseName?: string;
  OAuth?: string;
  /** The tenant's app type. */
  App_Key?: string;
  /** "RN" signs in on the app's own screen, "RNW" on a web page. */
  App_Secret?: string;
  /** Address of the tenant's backend. */
  Brand_Key?: string;
  /** The tenant's web sign-in page. */
  Brand_Secret?: string;
  Sub_Domain?: string;
  LOGO_URL?: string;
  Caption?: string;
  Company_Name?: string;
};

const mandatory = ['DatabaseName', 'OAuth', 'App_Key', 'App_Secret', 'Brand_Key'] as const;
export type CompleteAnswer = AppConfigAnswer & Record<(typeof mandatory)[number], string>;

export function isComplete(answer: AppConfigAnswer): answer is CompleteAnswer {
  return mandatory.every((field) => Boolean(answer[field]));
}

/** The tenant binding that the device keeps under "ConfigData". */
export type ConfigData = {
  isConfigured: true;
  /** The app key as typed. */
  secretCode: string;
  oAuth: string;
  appKey: string;
  appId: string;
  brandId: string;
  /** The device's push address. */
  deviceId: string | null;
  deviceName: string;
  manufacturerName: string;
  macAddress: string;
  phoneModel: string;
  logo?: string;
  caption?: string;
  companyName?: string;
  subDomain?: string;
  dBName: string;
};

export async function readBinding(): Promise<Partial<ConfigData>> {
  return recordOf(await localStore.getItem('ConfigData'));
}

/** Asks which tenant an app key stands for. Throws when no sound answer comes in time. */
export async function askForTenant(secretCode: string): Promise<AppConfigAnswer> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), GetGlobalConstants().APICallWaitFor);
  try {
    const response = await fetch(`${settings.configurationService}bring_app_config`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ secret_code: secretCode }),
      signal: request.signal,
    });
    const answer = await response.json();
    if (typeof answer?.api_status_id !== 'number') throw new Error('The answer names no status');
    return answer;
  } finally {
    clearTimeout(timer);
  }
}

/** What a binding tells of the device; `deviceId` is its push address. */
type DeviceFacts = Pick<Device, 'name' | 'maker' | 'model' | 'baseOs' | 'macAddress'> & {
  batteryLevel: number;
  deviceId: string | null;
};

/** Everything that the device keeps of a tenant, by its keys in the local store. */
export function bindingOf(secretCode: string, tenant: CompleteAnswer, facts: DeviceFacts) {
  const binding: ConfigData = {
    isConfigured: true,
    secretCode,
    oAuth: tenant.OAuth,
    appKey: tenant.App_Key,
    appId: tenant.App_Secret,
    brandId: '',
    deviceId: facts.deviceId,
    deviceName: facts.name,
    manufacturerName: facts.maker,
    macAddress: facts.macAddress,
    phoneModel: facts.model,
    logo: tenant.LOGO_URL,
    caption: tenant.Caption,
    companyName: tenant.Company_Name,
    subDomain: tenant.Sub_Domain,
    dBName: tenant.DatabaseName,
  };
  const deviceInfo = {
    deviceId: facts.deviceId,
    deviceName: facts.name,
    batteryLevel: facts.batteryLevel,
    baseOs: facts.baseOs,
    deviceMacAddress: facts.macAddress,
    deviceManufacturer: facts.maker,
    deviceModel: facts.model,
  };
  return {
    DeviceInfo: JSON.stringify(deviceInfo),
    ConfigData: JSON.stringify(binding),
    DBName: tenant.DatabaseName,
    BrandUrlEncode: tenant.Brand_Key,
    LogInUrlEncode: tenant.Brand_Secret || '',
    BrandUrl: decoded(tenant.Brand_Key),
    LogInUrl: decoded(tenant.Brand_Secret),
    OAuth: decoded(tenant.OAuth),
    SubDomain: decoded(tenant.Sub_Domain),
    AppType: tenant.App_Key.toLowerCase(),
    InterfaceType: tenant.App_Secret,
  };
}

const decoded = (text?: string) => GetDecodeString(text) || '';

/** Binds the device, in one write. The last user goes with the last tenant: a web home has none of its own. */
export async function storeBinding(secretCode: string, tenant: CompleteAnswer) {
  const [batteryLevel, deviceId] = await Promise.all([
    device.batteryLevel().catch(() => -1),
    localStore.getItem('FirebaseDID'),
  ]);
  const binding = bindingOf(secretCode, tenant, { ...device, batteryLevel, deviceId });
  await localStore.multiSet([...Object.entries(binding), ['ASYUserData', '']]);
  SetGlobalConstants({ UserData: emptyUser() });
  return binding;
}
