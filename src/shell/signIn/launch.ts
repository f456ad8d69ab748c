/** What the device remembers of its tenant and session, as the launch router reads it. */
export type StoredBinding = {
  ConfigData: string | null;
  BrandUrlEncode: string | null;
  LogInUrlEncode: string | null;
  SessionToken: string | null;
  InterfaceType: string | null;
};

export type Launch = 'Configuration' | 'SignIn' | 'restore' | 'webHome';

/** Where a start leads: to the configuration, the sign-in, the stored session, or a web tenant's home. */
export function launchOf(stored: StoredBinding): Launch {
  const interfaceType = stored.InterfaceType?.toUpperCase();
  if (!isComplete(stored, interfaceType)) return 'Configuration';
  if (stored.SessionToken) return 'restore';
  return interfaceType === 'RNW' ? 'webHome' : 'SignIn';
}

function isComplete({ ConfigData, BrandUrlEncode, LogInUrlEncode }: StoredBinding, interfaceType?: string) {
  const binding = recordOf(ConfigData);
  const needed = [binding.secretCode];
  if (interfaceType === 'RN' || interfaceType === 'RNW') {
    needed.push(binding.oAuth, binding.appKey, binding.appId, binding.dBName);
  }
  if (interfaceType === 'RN') needed.push(BrandUrlEncode, LogInUrlEncode);
  return needed.every((value) => typeof value === 'string' && value !== '');
}

export function recordOf(text: string | null): Record<string, unknown> {
  try {
    const value = JSON.parse(text ?? 'null');
    return value && typeof value === 'object' ? value : {};
  } catch {
    return {};
  }
}
