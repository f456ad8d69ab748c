import { forgetUnsaved } from '@/core/backend/unsaved';
import type { ConfigData } from '@/core/session/binding';
import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { emptied } from '@/core/session/stored';
import { emptyUser } from '@/core/session/user';
import { GetDecodeString } from '@/core/values/encoding';
import * as s from '@/core/values/shape';
import { type Device, device } from '@/platform/device';
import { localStore } from '@/platform/storage/localStore';
import { tenantKeys } from '@/platform/storage/storedKeys';
import { settings } from '@/settings';
import { dropPendingTap } from '../push/pendingTap';
import { endSession } from './endSession';

/** The configuration service's response. `OAuth`, the `Brand_` fields and `Sub_Domain` are double Base64. */
export const appConfig = s.record({
  api_status_id: s.number,
  status_message: s.text,
  DatabaseName: s.text,
  OAuth: s.text,
  /** The tenant's app type. */
  App_Key: s.text,
  /** "RN" signs in on the app's own screen, "RNW" on a web page. */
  App_Secret: s.text,
  /** Address of the tenant's backend. */
  Brand_Key: s.text,
  /** The tenant's web sign-in page. */
  Brand_Secret: s.text,
  // What the response lacks is left out of the stored binding.
  Sub_Domain: s.optional(s.text),
  LOGO_URL: s.optional(s.text),
  Caption: s.optional(s.text),
  Company_Name: s.optional(s.text),
});
export type AppConfigAnswer = s.Of<typeof appConfig>;

const mandatory = ['DatabaseName', 'OAuth', 'App_Key', 'App_Secret', 'Brand_Key'] as const;

export const isComplete = (tenant: AppConfigAnswer) => mandatory.every((field) => tenant[field] !== '');

/** Looks up the tenant of an app key. Throws a `SyntaxError` for a response that isn't JSON, others when none arrives. */
export async function requestAppConfig(secretCode: string): Promise<AppConfigAnswer> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), GetGlobalConstants().APICallWaitFor);
  try {
    const response = await fetch(`${settings.configurationService}bring_app_config`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ secret_code: secretCode }),
      signal: request.signal,
    });
    return appConfig(JSON.parse(await response.text()));
  } finally {
    clearTimeout(timer);
  }
}

/** The device's part of a binding; `deviceId` is its push token. */
type DeviceFacts = Pick<Device, 'name' | 'maker' | 'model' | 'baseOs' | 'macAddress'> & {
  batteryLevel: number;
  deviceId: string | null;
};

/** Everything that the device keeps of a tenant, by its keys in the local store. */
export function bindingOf(secretCode: string, tenant: AppConfigAnswer, facts: DeviceFacts) {
  const binding = {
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
  } satisfies Record<keyof ConfigData, unknown>;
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
    LogInUrlEncode: tenant.Brand_Secret,
    BrandUrl: decoded(tenant.Brand_Key),
    LogInUrl: decoded(tenant.Brand_Secret),
    OAuth: decoded(tenant.OAuth),
    SubDomain: decoded(tenant.Sub_Domain),
    AppType: tenant.App_Key.toLowerCase(),
    InterfaceType: tenant.App_Secret,
  };
}

const decoded = (text?: string) => GetDecodeString(text) || '';

/** Binds the device to a tenant. Nothing of the previous tenant or its session stays, in the store or in memory. */
export async function storeBinding(secretCode: string, tenant: AppConfigAnswer) {
  const [batteryLevel, deviceId] = await Promise.all([
    device.batteryLevel().catch(() => -1),
    localStore.getItem('FirebaseDID'),
    endSession(),
  ]);
  dropPendingTap();
  forgetUnsaved();
  const binding = bindingOf(secretCode, tenant, { ...device, batteryLevel, deviceId });
  const { BrandUrl, DBName, OAuth, SubDomain, AppType } = binding;
  // A web tenant's home opens without the sign-in that would set the backend's address.
  await localStore.setItems({ ...emptied(tenantKeys), ...binding, ServerURL: BrandUrl });
  SetGlobalConstants({ GlobalUrl: BrandUrl, DBName, OAuth, SubDomain, AppType, UserData: emptyUser() });
  return binding;
}
