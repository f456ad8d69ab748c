import { get, post } from '@/core/backend/legacy/requests';
import { type Failure, isSuccess } from '@/core/backend/result';
import { StatusStringConsts } from '@/core/constants/enums';
import { modulesData } from '@/core/constants/modules';
import {
  SetGlobalConstantsAppType,
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
  SetGlobalConstantsSubDomain,
} from '@/core/session/persistence';
import { currentUser, SetGlobalConstants } from '@/core/session/session';
import { emptyUser, type GreetingItem, type Permission, type UserData, type UserModule } from '@/core/session/user';
import { SetGlobalVariables } from '@/core/session/variables';
import { PredefinedColors } from '@/core/theme';
import { localStore } from '@/platform/localStore';
import { readBinding } from './binding';

/** The signed-in user, as the backend answers the sign-in. */
export type SignInAnswer = {
  TokenUserKey: string;
  row_id: number;
  Name: string;
  ImageURL: string;
  PhoneNumber: string;
  Email: string;
  company_code: string;
  store_name: string;
  store_code: string;
  store_guid: string;
  designation: string;
  IsManager: boolean;
  operating_currency: string;
  the_user_type: number;
  user_messages?: GreetingItem[];
  /** Module names, joined by commas. */
  user_default_module?: string;
};

export type SignInOutcome =
  | { outcome: 'accepted'; user: SignInAnswer }
  | { outcome: 'refused'; reason: string }
  | { outcome: 'unreachable' }
  /** The request has told the user already. */
  | { outcome: 'late' };

export async function requestSignIn(email: string, password: string): Promise<SignInOutcome> {
  const [brandUrl, subDomain, deviceId] = await Promise.all(
    ['BrandUrl', 'SubDomain', 'FirebaseDID'].map(localStore.getItem),
  );
  await localStore.setItem('ServerURL', brandUrl ?? '');
  await Promise.all([SetGlobalConstantsGlobalUrl(), SetGlobalConstantsSubDomain(), SetGlobalConstantsDBName()]);
  SetGlobalVariables({ selectedModuleObject: modulesData.data.find((row) => row.module === 'BPM') });

  const result = await post<SignInAnswer>('UserdedicatedLogin', {
    email,
    password,
    device_id: deviceId,
    sub_domain: subDomain,
    login_type: 0,
  });
  return isSuccess(result) ? { outcome: 'accepted', user: result.Response } : failureOf(result);
}

const { errorMessage, networkErrorStatusId } = StatusStringConsts;

/** The backend's own no comes in its envelope, or as an answer that can't be told; all else is the way there. */
function failureOf({ StatusId, StatusMessage, Response }: Failure): SignInOutcome {
  if (StatusId === networkErrorStatusId) return { outcome: 'late' };
  if (StatusMessage === errorMessage) return { outcome: 'refused', reason: '' };
  const isAnswer = typeof Response === 'object' && Response !== null && 'api_status_id' in Response;
  return isAnswer ? { outcome: 'refused', reason: StatusMessage } : { outcome: 'unreachable' };
}

/**
 * Stores the session and answers the app type whose home opens. A session that can't be completed is dropped, and so is
 * one that nobody waits for any more: the device may belong to another company by then.
 */
export async function openSession(
  email: string,
  answer: SignInAnswer,
  signOut: () => unknown,
  isAwaited = () => true,
): Promise<string | undefined> {
  try {
    if (!answer.TokenUserKey) throw new Error('The sign-in brought no token');
    SetGlobalConstants({ ApiTokenValue: answer.TokenUserKey, SignOutF: signOut });
    const [storeId, permissions] = await Promise.all([
      lookupStoreId(answer.store_code, answer.store_guid),
      loadBrandPermissions(),
    ]);
    if (!isAwaited()) {
      SetGlobalConstants({ ApiTokenValue: '' });
      return undefined;
    }

    await localStore.multiSet([
      ['Email', email],
      ['SessionToken', answer.TokenUserKey],
    ]);
    const user = userOf(answer, storeId, permissions);
    const { UserId: lastUser } = currentUser();
    if (lastUser && lastUser !== user.UserId) await forgetModule();
    await localStore.setItem('ASYUserData', JSON.stringify(user));
    SetGlobalConstants({ UserData: user });
    return user.Modules[0]?.name ?? (await localStore.getItem('AppType')) ?? '';
  } catch (error) {
    SetGlobalConstants({ ApiTokenValue: '' });
    await localStore.setItem('SessionToken', '');
    throw error;
  }
}

/** The module that the last user switched to isn't the next one's, who starts with the company's own. */
async function forgetModule() {
  const { appKey } = await readBinding();
  if (!appKey) return;
  await localStore.setItem('AppType', appKey.toLowerCase());
  await SetGlobalConstantsAppType();
}

async function lookupStoreId(storeCode: string, storeGuid: string): Promise<number> {
  const result = await post<{ Data?: { id: number; guid_id: string }[] }>('bring_facilities_by_hierarchy_search', {
    search_text: storeCode,
    PageSize: 1,
    PageNumber: 1,
  });
  const store = isSuccess(result) ? result.Response.Data?.[0] : undefined;
  return store && store.guid_id === storeGuid ? store.id : 0;
}

async function loadBrandPermissions(): Promise<Permission[]> {
  const result = await get<{ apps?: Permission[]; header_color?: string }>('get_mobile_brand_dashboard');
  if (!isSuccess(result)) return [];
  await localStore.setItem('ThemeColor', result.Response.header_color || PredefinedColors.brandPrimary);
  return result.Response.apps ?? [];
}

function userOf(answer: SignInAnswer, storeId: number, permissions: Permission[]): UserData {
  return {
    ...emptyUser(),
    UserName: answer.Name,
    ProfilePicUrl: answer.ImageURL,
    UserPhoneNo: answer.PhoneNumber,
    EmailId: answer.Email,
    CompanyCode: answer.company_code,
    StoreName: answer.store_name,
    Designation: answer.designation,
    IsManager: answer.IsManager,
    StoreCode: answer.store_code,
    Currency: answer.operating_currency,
    StoreGuid: answer.store_guid,
    StoreId: storeId,
    UserType: answer.the_user_type,
    UserId: answer.row_id,
    UserMessages: answer.user_messages ?? [],
    Modules: modulesOf(answer.user_default_module),
    Permissions: permissions,
  };
}

/** "BPM, B2B" as rows numbered from 1. */
export function modulesOf(names?: string): UserModule[] {
  return (names ?? '')
    .split(',')
    .map((name) => name.trim().toLowerCase())
    .filter(Boolean)
    .map((name, index) => ({ id: index + 1, name }));
}
