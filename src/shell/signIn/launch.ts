import type { ConfigData } from '@/core/session/binding';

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
  return needsWebLogin(stored.ConfigData.appKey) ? 'WebLogin' : 'webHome';
}

/** A multi-module home gets its modules and token from the web sign-in. A single one signs in on its own page. */
export const needsWebLogin = (appType: string) => /^multi(bottom)?$/i.test(appType.trim());

function isComplete({ ConfigData: binding, BrandUrlEncode, LogInUrlEncode }: StoredBinding, interfaceType: string) {
  const needed = [binding.secretCode];
  if (interfaceType === 'RN' || interfaceType === 'RNW') {
    needed.push(binding.oAuth, binding.appKey, binding.appId, binding.dBName);
  }
  if (interfaceType === 'RN') needed.push(BrandUrlEncode, LogInUrlEncode);
  return needed.every(Boolean);
}
