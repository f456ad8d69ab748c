/** What belongs to the device itself and survives a change of tenant. */
type DeviceKey = 'FirebaseDID' | 'HasHandScanner' | 'IsScanDevice';

/** What belongs to one tenant or its users. Binding to a tenant resets all of these. */
export const tenantKeys = [
  'ConfigData',
  'DeviceInfo',
  'BrandUrlEncode',
  'LogInUrlEncode',
  'BrandUrl',
  'LogInUrl',
  'PortalRedirects',
  'InterfaceType',
  'OAuth',
  'SubDomain',
  'AppType',
  'ZorviAppType',
  'DBName',
  'ServerURL',
  'SessionToken',
  'ASYUserData',
  'UserData',
  'Email',
  'ThemeColor',
  'HeaderData',
  'SingleAppData',
  'MultiAppData',
  'UserGreetings',
  'POSStoreSettings',
  'POSStoreData',
  'POSTerminalData',
  'PROOrderData',
  'ShopStoreId',
  'UnsavedWork',
] as const;

/** What a sign-out forgets: the session, and what its user had chosen in the modules. */
export const sessionKeys = [
  'SessionToken',
  'POSStoreSettings',
  'POSStoreData',
  'POSTerminalData',
  'PROOrderData',
  'ShopStoreId',
] as const satisfies readonly (typeof tenantKeys)[number][];

/** Every key of the local store. */
export type StoredKey = DeviceKey | (typeof tenantKeys)[number];

/** Kept in the device's secure store and left out of `getAllKeys`, so that no dump of the store holds it. */
export const secretKey: StoredKey = 'SessionToken';
