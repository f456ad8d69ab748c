import { createData, type Data } from '../modules/data';
import type { User } from '../modules/organisation/data';
import type { Fault } from './faults';

export type Tenant = {
  appKey: string;
  appType: string;
  /** "RN" signs in on the app's own screen, "RNW" on a web page. */
  interfaceType: 'RN' | 'RNW';
  caption: string;
  databaseName: string;
  data: Data;
  /** Signed-in users by their session's token. */
  sessions: Map<string, User>;
  faults: Fault[];
};

const captions: Record<string, string> = {
  bpm: 'Store operations',
  b2b: 'Distributor ordering',
  fieldsales: 'Field sales',
  wms: 'Warehouse',
  pos: 'Point of sale',
  production: 'Production',
  single: 'Web portal',
  multi: 'Web modules',
};

export const appKeys = Object.keys(captions).map((appType) => `demo-${appType}`);

const tenants = new Map<string, Tenant>();

/** The tenant of an app key. Its data is made on first use; each ending of a key has data of its own. */
export function openTenant(appKey: string): Tenant | undefined {
  const appType = /^demo-([a-z0-9]+)(-[\w-]+)?$/.exec(appKey)?.[1] ?? '';
  const caption = captions[appType];
  if (!caption) return undefined;
  let tenant = tenants.get(appKey);
  if (!tenant) {
    tenant = {
      appKey,
      appType,
      interfaceType: appType === 'single' || appType === 'multi' ? 'RNW' : 'RN',
      caption,
      databaseName: appKey.replaceAll('-', '_'),
      data: createData(appType),
      sessions: new Map(),
      faults: [],
    };
    tenants.set(appKey, tenant);
  }
  return tenant;
}
