import { useState } from 'react';
import { logError } from '@/core/log';
import { useFocus } from '@/core/navigation/useFocus';
import { localStore } from '@/platform/localStore';

/** How the company shows itself; `secretCode` is its app key. */
export type Tenant = { secretCode?: string; logo?: string; companyName?: string; caption?: string };

/** The company that this device is bound to, read anew whenever the screen is shown. */
export function useTenant(): Tenant {
  const [tenant, setTenant] = useState<Tenant>({});
  useFocus(() => {
    localStore
      .getItem('ConfigData')
      .then((text) => text && setTenant(JSON.parse(text)))
      .catch((error) => logError(error, 'useTenant'));
  });
  return tenant;
}
