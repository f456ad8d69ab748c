import { get } from '@/core/backend/legacy/requests';
import { type APICallResult, isSuccess } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { currentUser, GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import type { Permission } from '@/core/session/user';
import { localStore } from '@/platform/localStore';

/** An announcement, news item or message for the whole company. */
export type BrandMessage = {
  row_id: number;
  /** 1 announcement, 2 news, 3 message */
  message_as: number;
  /** What `message` is: 1 the address of a PDF, 2 of a page or picture, 3 HTML text */
  message_type: number;
  message: string;
  /** The line that lists show. */
  notes: string;
};

/** What the company grants the user, and tells everybody. */
export type BrandDashboardRecord = {
  apps?: Permission[];
  logo_url?: string;
  messages?: BrandMessage[];
  notifications_count?: number;
  /** 1 a picture, 2 a web page */
  poster_type?: number;
  poster_url?: string;
};

const { MobileModuleType } = EnumTypes;
export type Feature = (typeof MobileModuleType)[keyof typeof MobileModuleType];

/** Whether a list of apps grants a feature. Of several entries for it the last one decides. */
export function isPermitted(apps: readonly Permission[] | undefined, feature: Feature): boolean {
  const entries = Array.isArray(apps) ? (apps as readonly Permission[]) : [];
  return Boolean(entries.findLast((entry) => entry?.app_type === feature)?.app_name);
}

/** Loads the record, and brings the permissions of the stored user up to date. */
export async function loadBrandDashboard(): Promise<APICallResult<BrandDashboardRecord>> {
  const { ApiTokenValue: session } = GetGlobalConstants();
  const result = await get<BrandDashboardRecord>('get_mobile_brand_dashboard');
  if (isSuccess(result) && session === GetGlobalConstants().ApiTokenValue) {
    const { apps } = result.Response;
    await keepPermissions(Array.isArray(apps) ? apps : []);
  }
  return result;
}

async function keepPermissions(permissions: Permission[]) {
  const user = currentUser();
  if (JSON.stringify(user.Permissions) === JSON.stringify(permissions)) return;
  const UserData = { ...user, Permissions: permissions };
  SetGlobalConstants({ UserData });
  try {
    await localStore.setItem('ASYUserData', JSON.stringify(UserData));
  } catch (error) {
    logError(error, 'keepPermissions');
  }
}
