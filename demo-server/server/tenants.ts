import type { User } from '../modules/organisation/data';
import type { Fault } from './faults';

export type Tenant = {
  appKey: string;
  appType: string;
  /** "RN" signs in on the app's own screen, "RNW" on a web page. */
  interfaceType: 'RN' | 'RNW';
  databaseName: string;
  /** Signed-in users by their session's token. */
  sessions: Map<string, User>;
  faults: Fault[];
};

const appTypes: Record<string, string> = {
  bpm: 'Store operations',
  b2b: 'Distributor ordering',
  fieldsales: 'Field sales',
  wms: 'Warehouse',
  pos: 'Point of sale',
  production: 'Production',
  single: 'Web portal',
  multi: 'Web modules',
};

/** Each app key with what it opens. */
export const appKeys = Object.fromEntries(Object.entries(appTypes).map(([appType, text]) => [`demo-${appType}`, text]));

const tenants = new Map<string, Tenant>();

/** The tenant copy of an app key; each suffix of a key gets its own. */
export function openTenant(appKey: string): Tenant | undefined {
  const appType = /^demo-([a-z0-9]+)(-[\w-]+)?$/.exec(appKey)?.[1] ?? '';
  if (!Object.hasOwn(appTypes, appType)) return undefined;
  let tenant = tenants.get(appKey);
  if (!tenant) {
    tenant = {
      appKey,
      appType,
      interfaceType: appType === 'single' || appType === 'multi' ? 'RNW' : 'RN',
      databaseName: appKey.replaceAll('-', '_'),
      sessions: new Map(),
      faults: [],
    };
    tenants.set(appKey, tenant);
  }
  return tenant;
}
