import type { ConfigData } from '@/core/session/binding';
import { homeRouteOf } from '../homeRoutes';

/** What the local store holds of the tenant and the session. */
export type StoredBinding = {
  ConfigData: ConfigData;
  BrandUrlEncode: string;
  LogInUrlEncode: string;
  SessionToken: string;
  InterfaceType: string;
};

export type Launch = 'Configuration' | 'SignIn' | 'WebLogin' | 'restore' | 'webHome';

/** Where a start leads: to the configuration, the sign-in, the stored session, or a web tenant's home. */
export function launchOf(stored: StoredBinding): Launch {
  const interfaceType = stored.InterfaceType.toUpperCase();
  if (!isComplete(stored, interfaceType)) return 'Configuration';
  if (stored.SessionToken) return 'restore';
  if (interfaceType !== 'RNW') return 'SignIn';
  return webStartOf(stored.ConfigData.appKey) ?? 'Configuration';
}

/**
 * A home of several web modules gets these and its token from the web sign-in; a single one signs in on its own page.
 * Undefined for an app type without a web home: its users would have no session and could never get one.
 */
export function webStartOf(appType: string): 'WebLogin' | 'webHome' | undefined {
  const home = homeRouteOf(appType);
  if (home === 'HomeForWebMulti') return 'WebLogin';
  return home === 'HomeForWebSingle' ? 'webHome' : undefined;
}

function isComplete({ ConfigData: binding, BrandUrlEncode, LogInUrlEncode }: StoredBinding, interfaceType: string) {
  const needed = [binding.secretCode];
  if (interfaceType === 'RN' || interfaceType === 'RNW') {
    needed.push(binding.oAuth, binding.appKey, binding.appId, binding.dBName);
  }
  if (interfaceType === 'RN') needed.push(BrandUrlEncode, LogInUrlEncode);
  return needed.every(Boolean);
}
