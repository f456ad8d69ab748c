import { logError } from '@/core/log';
import { localStore } from '@/platform/localStore';
import { createVars, useVars } from './createVars';

export type Permission = { app_type: number; app_name: string };
export type UserModule = { id: number; name: string };

/** A greeting of the day; `isGreeted` once it was shown. */
export type GreetingItem = {
  data_type: number;
  data_title: string;
  image_url: string;
  data_user_name: string;
  data_special_text: string;
  data_message: string;
  isGreeted?: boolean;
};

export type UserData = {
  UserName: string;
  UserPhoneNo: string;
  ProfilePicUrl: string;
  UserId: number;
  EmailId: string;
  CompanyCode: string;
  StoreName: string;
  Designation: string;
  IsManager: boolean;
  StoreCode: string;
  Currency: string;
  StoreGuid: string;
  /** '' until the first sign-in. */
  StoreId: number | '';
  Modules: UserModule[];
  Permissions: Permission[];
  UserMessages: GreetingItem[];
  UserType: number;
};

/** The overlay's and the updater's entry points. They do nothing until their owner has mounted. */
export type GlobalUI = {
  GlobalUIStartF(options: { uiType?: number; message?: string }): void;
  GlobalUIEndF(options: { uiType?: number; message?: string }): void;
  GlobalUploadProgressF(progress: { bytesTransferred: number; totalBytes: number }): void;
  GlobalToastF(options: { uiType?: number; toastMessage: string; position?: string; duration?: number }): void;
  CodePushSyncUpdateF(): void;
  CodePushSyncDialogUpdateF(): void;
};

export type SessionRecord = {
  /** The tenant's backend; ends with "/". */
  GlobalUrl: string;
  SubDomain: string;
  /** How long a request may take, in milliseconds. */
  APICallWaitFor: number;
  AppVersion: string;
  versionCode: number;
  ApiTokenValue: string;
  DBName: string;
  OAuth: string;
  SignOutF: () => unknown;
  GlobalUIContexts: GlobalUI;
  /** Null before the first sign-in; `currentUser` reads it safely. */
  UserData: UserData | null;
  isScanDevice: boolean;
  CurrencySymbol: string;
  AppType: string;
  AppTheme: { color: string; headerTextColor: string };
  IsChatPageClosed: boolean;
};

/** A record as the backend sent it, chosen on one screen for the next. */
export type ChosenRecord = {
  row_id?: number;
  guid_id?: string;
  name?: string;
  code?: string;
  [field: string]: unknown;
};

export type VoucherData = { row_id: number; guid_id: string; voucher_type: number };
export type PortalData = { portal_logo: string; decimal_rounding: number };
export type Person = { id: number; guid_id: string; name: string; code: string; PhoneNumber: string };
export type Partner = {
  code: string;
  guid_id: string;
  id: number;
  row_id: number | '';
  name: string;
  PhoneNumber: string;
  sku_name: string;
  tds_rate: number;
};

/** What the lists and documents of the point of sale and of distributor ordering hand each other alike. */
export type DocumentVars = {
  PortalData: PortalData;
  StoreId: number;
  portalGuid: string;
  portalLogoUrl: string;
  masterType: number;
  PType: string;
  voucherType: number;
  voucherData: VoucherData;
  fromFacilityId: number;
  toFacilityId: number;
};

export type B2BVars = DocumentVars & {
  DistributorData: Partner;
  DealerData: Partner;
  /** Filter of the document list, once it was opened. */
  fromDate?: string;
  toDate?: string;
  payment?: string;
};

/** The distributor screens merge their whole set into this one. */
export type ModuleVars = Partial<B2BVars> & {
  selectedModuleObject: { label: string; row_id?: number; module?: string };
  CurrencySymbol: string;
};

export type POSVars = DocumentVars & {
  itemData: { facility_sku_row_id: number };
  terminalId: number;
  customerId: string;
  isChatPageClosed: boolean;
  carryData: {
    voucherNo: string;
    voucherId: number;
    voucherGuid: string;
    fromFacilityId: number;
    voucherAmount: number;
  };
  sidebarDynamicDashboard: { name: string; code: string; row_id: number };
  POSCustomerData: Person;
  POSSalesPersonData: Person;
  POSCartItemsSKUBaseRowIdsArray: number[];
  POSCartItemsData: unknown[];
  POSReturnCartItemsData: unknown[];
  POSStoreData: ChosenRecord;
  POSStoreSettings: Record<string, unknown>;
  POSTerminalData: ChosenRecord;
  POSTerminalUserData: ChosenRecord;
};

export type FieldSalesVars = {
  FieldSalesDistributorData: ChosenRecord;
  FieldSalesDealerData: ChosenRecord;
  CurrentVisitId: number;
  CurrentVisitGuid: string;
};

/** The production order in work; 0 where nothing is chosen. */
export type ProOrderData = {
  proFacilityName: string | number;
  proFacilityId: number;
  proLevelType: number;
  proOrderName: string | number;
  proOrderId: number;
  proOrderGuid: string | number;
  proBaseSKUName: string | number;
  proBaseSKUId: number;
  proFacilitySKUId: number;
  proRoutingProcessName: string | number;
  proRoutingProcessCode: string | number;
  proRoutingProcessId: number;
};
export type ProductionVars = { proOrderDetails: Record<string, unknown>; proOrderData: ProOrderData };

export const emptyUser = (): UserData => ({
  UserName: '',
  UserPhoneNo: '',
  ProfilePicUrl: '',
  UserId: 0,
  EmailId: '',
  CompanyCode: '',
  StoreName: '',
  Designation: '',
  IsManager: false,
  StoreCode: '',
  Currency: '',
  StoreGuid: '',
  StoreId: '',
  Modules: [],
  Permissions: [],
  UserMessages: [],
  UserType: 0,
});

const nothing = () => {};

export const sessionVars = createVars<SessionRecord>(() => ({
  GlobalUrl: '',
  SubDomain: '',
  APICallWaitFor: 60_000,
  AppVersion: '1.0.16',
  versionCode: 16,
  ApiTokenValue: '',
  DBName: '',
  OAuth: '',
  SignOutF: nothing,
  GlobalUIContexts: {
    GlobalUIStartF: nothing,
    GlobalUIEndF: nothing,
    GlobalUploadProgressF: nothing,
    GlobalToastF: nothing,
    CodePushSyncUpdateF: nothing,
    CodePushSyncDialogUpdateF: nothing,
  },
  UserData: emptyUser(),
  isScanDevice: false,
  CurrencySymbol: '₹',
  AppType: '',
  AppTheme: { color: '#1E9748', headerTextColor: '#fff' },
  IsChatPageClosed: true,
}));

const noDocument = (): DocumentVars => ({
  PortalData: { portal_logo: '', decimal_rounding: 2 },
  StoreId: 0,
  portalGuid: '',
  portalLogoUrl: '',
  masterType: 0,
  PType: '',
  voucherType: 0,
  voucherData: { row_id: 0, guid_id: '', voucher_type: 0 },
  fromFacilityId: 0,
  toFacilityId: 0,
});
const noPerson = (): Person => ({ id: 0, guid_id: '', name: '', code: '', PhoneNumber: '' });
const noPartner = (): Partner => ({ ...noPerson(), row_id: '', sku_name: '', tds_rate: 0 });

export const moduleVars = createVars<ModuleVars>(() => ({
  selectedModuleObject: { label: '', row_id: 0 },
  CurrencySymbol: '₹',
}));

export const posVars = createVars<POSVars>(() => ({
  ...noDocument(),
  itemData: { facility_sku_row_id: 0 },
  terminalId: 0,
  customerId: '',
  isChatPageClosed: true,
  carryData: { voucherNo: '', voucherId: 0, voucherGuid: '', fromFacilityId: 0, voucherAmount: 0 },
  sidebarDynamicDashboard: { name: 'B2B Customer', code: 'B2B Customer', row_id: 0 },
  POSCustomerData: noPerson(),
  POSSalesPersonData: noPerson(),
  POSCartItemsSKUBaseRowIdsArray: [],
  POSCartItemsData: [],
  POSReturnCartItemsData: [],
  POSStoreData: {},
  POSStoreSettings: {},
  POSTerminalData: {},
  POSTerminalUserData: {},
}));

export const b2bVars = createVars<B2BVars>(() => ({
  ...noDocument(),
  DistributorData: noPartner(),
  DealerData: noPartner(),
}));

export const fieldSalesVars = createVars<FieldSalesVars>(() => ({
  FieldSalesDistributorData: {},
  FieldSalesDealerData: {},
  CurrentVisitId: 0,
  CurrentVisitGuid: '',
}));

export const productionVars = createVars<ProductionVars>(() => ({
  proOrderDetails: {},
  proOrderData: {
    proFacilityName: 0,
    proFacilityId: 0,
    proLevelType: 0,
    proOrderName: 0,
    proOrderId: 0,
    proOrderGuid: 0,
    proBaseSKUName: 0,
    proBaseSKUId: 0,
    proFacilitySKUId: 0,
    proRoutingProcessName: 0,
    proRoutingProcessCode: 0,
    proRoutingProcessId: 0,
  },
}));

export const { get: GetGlobalConstants, set: SetGlobalConstants } = sessionVars;
export const { get: GetGlobalVariables, set: SetGlobalVariables } = moduleVars;
export const { get: GetGlobalPOSVariables, set: SetGlobalPOSVariables } = posVars;
export const { get: GetGlobalB2BVariables, set: SetGlobalB2BVariables } = b2bVars;
export const { get: GetGlobalFieldSalesVariables, set: SetGlobalFieldSalesVariables } = fieldSalesVars;
export const { get: GetGlobalPROVariables, set: SetGlobalPROVariables } = productionVars;

/** Subscribes a component to the session record: `useSession((session) => session.AppType)`. */
export function useSession<Selected>(select: (session: SessionRecord) => Selected): Selected {
  return useVars(sessionVars, select);
}

const nobody: Readonly<UserData> = Object.freeze(emptyUser());

/** The signed-in user, with empty fields where nobody is signed in. */
export function currentUser(): Readonly<UserData> {
  return GetGlobalConstants().UserData ?? nobody;
}

/** Whose a thing is that the device keeps. Companies on one server give their users the same ids. */
export function ownerKeys() {
  const { GlobalUrl, DBName } = GetGlobalConstants();
  return [GlobalUrl, DBName, currentUser().UserId];
}

/** The overlay and the updater put their functions in place; the others stay. */
export function installGlobalUI(functions: Partial<GlobalUI>) {
  SetGlobalConstants({ GlobalUIContexts: { ...GetGlobalConstants().GlobalUIContexts, ...functions } });
}

export function SetGlobalPROOrderData(patch: Partial<ProOrderData>) {
  productionVars.assign({ proOrderData: { ...GetGlobalPROVariables().proOrderData, ...patch } });
  return true;
}

/** Empties the cart of the point of sale. */
export function clearGlobalPOSCartF() {
  SetGlobalPOSVariables({ POSCartItemsData: [] });
}

/** Every module starts afresh after a sign-out. The session record stays, for the launch that follows. */
export function ResetAllGlobalVariables() {
  for (const vars of [moduleVars, posVars, b2bVars, fieldSalesVars, productionVars]) {
    vars.reset();
  }
  return true;
}

/** A field that outlives the process, under a key of the local store. Both ways answer whether they worked. */
function kept<Fields extends object, Name extends keyof Fields>(
  vars: { get(): Fields; set(patch: Pick<Fields, Name>): unknown },
  field: Name,
  key: string,
  read: (stored: string | null) => Fields[Name],
) {
  const attempt = async (work: () => Promise<unknown>) => {
    try {
      await work();
      return true;
    } catch (error) {
      logError(error, key);
      return false;
    }
  };
  return {
    load: () =>
      attempt(async () => {
        const value = read(await localStore.getItem(key));
        vars.set({ [field]: value } as Pick<Fields, Name>);
      }),
    save: () => attempt(async () => localStore.setItem(key, JSON.stringify(vars.get()[field]))),
  };
}

const text = (stored: string | null) => stored ?? '';
/** A key that was reset holds '', which is no JSON: its loader fails and the field keeps its value. */
const json = (absent: string) => (stored: string | null) => JSON.parse(stored ?? absent);

const signedInUser = {
  get() {
    const user = GetGlobalConstants().UserData;
    if (!user) throw new Error('Nobody is signed in');
    return user;
  },
  set: (patch: Partial<UserData>) => sessionVars.assign({ UserData: { ...signedInUser.get(), ...patch } }),
};
const productionOrder = {
  get: GetGlobalPROVariables,
  set: ({ proOrderData }: Pick<ProductionVars, 'proOrderData'>) => SetGlobalPROOrderData(proOrderData),
};

export const { load: SetGlobalConstantsUserData } = kept(sessionVars, 'UserData', 'ASYUserData', json('null'));
export const { load: SetGlobalConstantsApiTokenValue } = kept(sessionVars, 'ApiTokenValue', 'SessionToken', text);
export const { load: SetGlobalConstantsGlobalUrl } = kept(sessionVars, 'GlobalUrl', 'ServerURL', text);
export const { load: SetGlobalConstantsDBName } = kept(sessionVars, 'DBName', 'DBName', text);
export const { load: SetGlobalConstantsOAuth } = kept(sessionVars, 'OAuth', 'OAuth', text);
export const { load: SetGlobalConstantsSubDomain } = kept(sessionVars, 'SubDomain', 'SubDomain', text);
export const { load: SetGlobalConstantsAppType } = kept(sessionVars, 'AppType', 'AppType', text);
export const { load: SetGlobalConstantsIsScanDevice, save: SetAsyncIsScanDevice } = kept(
  sessionVars,
  'isScanDevice',
  'IsScanDevice',
  json('false'),
);
export const { load: SetGlobalConstantsUserMessages, save: SetAsyncUserGreetings } = kept(
  signedInUser,
  'UserMessages',
  'UserGreetings',
  json('[]'),
);
export const { load: SetPOSGlobalVarsPOSStoreSettings, save: SetAsyncPOSStoreSettings } = kept(
  posVars,
  'POSStoreSettings',
  'POSStoreSettings',
  json('{}'),
);
export const { load: SetPOSGlobalVarsPOSStoreData, save: SetAsyncPOSStoreData } = kept(
  posVars,
  'POSStoreData',
  'POSStoreData',
  json('{}'),
);
export const { load: SetPOSGlobalVarsPOSTerminalData, save: SetAsyncPOSTerminalData } = kept(
  posVars,
  'POSTerminalData',
  'POSTerminalData',
  json('{}'),
);
export const { load: SetPROGlobalVarsPROOrderData, save: SetAsyncPROOrderData } = kept(
  productionOrder,
  'proOrderData',
  'PROOrderData',
  json('{}'),
);
