import { get, post } from '@/core/backend/requests';
import { envelope, listUnder } from '@/core/backend/responses';
import { dataOr, isSuccess, mapResult } from '@/core/backend/result';
import { modulesData } from '@/core/constants/modules';
import { readBinding } from '@/core/session/binding';
import { orSessionEnd } from '@/core/session/lifetime';
import {
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
  SetGlobalConstantsSubDomain,
} from '@/core/session/persistence';
import { currentUser, SetGlobalConstants } from '@/core/session/session';
import { emptied } from '@/core/session/stored';
import { greetingItem, type Permission, permission, type UserData, type UserModule } from '@/core/session/user';
import { SetGlobalVariables } from '@/core/session/variables';
import { PredefinedColors } from '@/core/theme';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';
import { localStore } from '@/platform/storage/localStore';
import { sessionKeys } from '@/platform/storage/storedKeys';
import { dropPendingTap } from '../push/pendingTap';

export const signInResponse = s.record({
  TokenUserKey: s.text,
  row_id: s.number,
  Name: s.text,
  ImageURL: s.text,
  PhoneNumber: s.text,
  Email: s.text,
  company_code: s.text,
  store_name: s.text,
  store_code: s.text,
  store_guid: s.text,
  designation: s.text,
  IsManager: s.boolean,
  operating_currency: s.text,
  the_user_type: s.number,
  user_messages: s.list(greetingItem),
  /** Module names, joined by commas. */
  user_default_module: s.text,
});
type Account = s.Of<typeof signInResponse>;

type SignInOutcome =
  | { outcome: 'accepted'; account: Account }
  | { outcome: 'refused'; reason: string }
  | { outcome: 'failed'; message: string };

export async function requestSignIn(email: string, password: string): Promise<SignInOutcome> {
  const [brandUrl, subDomain, deviceId] = await Promise.all(
    (['BrandUrl', 'SubDomain', 'FirebaseDID'] as const).map(localStore.getItem),
  );
  await localStore.setItem('ServerURL', brandUrl ?? '');
  await Promise.all([SetGlobalConstantsGlobalUrl(), SetGlobalConstantsSubDomain(), SetGlobalConstantsDBName()]);
  SetGlobalVariables({ selectedModuleObject: modulesData.data.find((row) => row.module === 'BPM') });

  const body = { email, password, device_id: deviceId, sub_domain: subDomain, login_type: 0 };
  const result = await post('UserdedicatedLogin', body, envelope(signInResponse), { quiet: true });
  if (isSuccess(result)) return { outcome: 'accepted', account: result.Response };
  const { cause, reason, StatusMessage } = result;
  return cause === 'lost' ? { outcome: 'failed', message: StatusMessage } : { outcome: 'refused', reason };
}

const brandDashboard = envelope({ apps: s.list(permission), header_color: s.text });

/**
 * Stores the session and resolves with the app type whose home opens. A session that can't be completed is dropped, and
 * so is one that expires meanwhile or that nobody waits for any more: the device may be bound to another tenant by then.
 * So is one whose store couldn't be looked up, or its user would work for no store until the next sign-in.
 */
export async function openSession(
  email: string,
  account: Account,
  signOut: () => unknown,
  isAwaited = () => true,
): Promise<string | undefined> {
  const token = account.TokenUserKey;
  try {
    if (!token) throw new Error('The sign-in response has no token');
    const isNextUser = currentUser().UserId !== account.row_id;
    if (isNextUser) dropPendingTap();
    SetGlobalConstants({ ApiTokenValue: token, SignOutF: signOut });
    const details = await orSessionEnd(
      Promise.all([
        lookupStoreId(account.store_code, account.store_guid),
        get('get_mobile_brand_dashboard', '', brandDashboard).then((result) => dataOr(result, undefined)),
        appTypeToRestore(account.row_id),
      ]),
    );
    if (!details) return undefined;
    const [storeId, brand, storedAppType] = details;
    const isLost = !isSuccess(storeId) && storeId.cause === 'lost';
    if (isLost || !isAwaited()) {
      SetGlobalConstants({ ApiTokenValue: '' });
      if (isLost && isAwaited()) toast(storeId.StatusMessage, { long: true });
      return undefined;
    }

    const user = userOf(account, dataOr(storeId, 0), brand?.apps ?? []);
    await localStore.setItems({
      // The last one may have gone without a sign-out: some phones lose the token with the app.
      ...(isNextUser && emptied(sessionKeys)),
      Email: email,
      SessionToken: token,
      ASYUserData: JSON.stringify(user),
      AppType: amongModules(storedAppType, user.Modules),
      ...(brand && { ThemeColor: brand.header_color || PredefinedColors.brandPrimary }),
    });
    const AppType = user.Modules[0]?.name ?? storedAppType;
    SetGlobalConstants({ UserData: user, AppType });
    return AppType;
  } catch (error) {
    SetGlobalConstants({ ApiTokenValue: '' });
    await localStore.setItem('SessionToken', '');
    throw error;
  }
}

/** The module that the previous user switched to isn't the next one's, who starts with the tenant's own. */
async function appTypeToRestore(userId: number) {
  const previous = currentUser().UserId;
  const tenantsOwn = previous && previous !== userId ? (await readBinding()).appKey.toLowerCase() : '';
  return tenantsOwn || ((await localStore.getItem('AppType')) ?? '');
}

/** A restart must not open a module that the account lacks. */
const amongModules = (appType: string, modules: UserModule[]) =>
  (modules.find(({ name }) => name === appType) ?? modules[0])?.name ?? appType;

/** A store that the backend doesn't know is a success, with the id 0. */
async function lookupStoreId(storeCode: string, storeGuid: string) {
  const result = await post(
    'bring_facilities_by_hierarchy_search',
    { search_text: storeCode, PageSize: 1, PageNumber: 1 },
    listUnder('Data', { id: s.number, guid_id: s.text }),
    { quiet: true },
  );
  return mapResult(result, ([store]) => (store?.guid_id === storeGuid ? store.id : 0));
}

function userOf(account: Account, storeId: number, permissions: Permission[]): UserData {
  return {
    UserName: account.Name,
    UserPhoneNo: account.PhoneNumber,
    ProfilePicUrl: account.ImageURL,
    UserId: account.row_id,
    EmailId: account.Email,
    CompanyCode: account.company_code,
    StoreName: account.store_name,
    Designation: account.designation,
    IsManager: account.IsManager,
    StoreCode: account.store_code,
    Currency: account.operating_currency,
    StoreGuid: account.store_guid,
    StoreId: storeId,
    Modules: modulesOf(account.user_default_module),
    Permissions: permissions,
    UserMessages: account.user_messages,
    UserType: account.the_user_type,
  };
}

/** "BPM, B2B" as rows numbered from 1. */
export function modulesOf(names: string): UserModule[] {
  return names
    .split(',')
    .map((name) => name.trim().toLowerCase())
    .filter(Boolean)
    .map((name, index) => ({ id: index + 1, name }));
}
