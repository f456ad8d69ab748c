import { useState } from 'react';
import { useFocus } from '@/core/focus/useFocus';
import { type ConfigData, configData, readBinding } from './binding';

const unbound = configData({});

/** The tenant binding, read again whenever the screen is focused. Its fields are empty until then. */
export function useTenant(): ConfigData {
  const [tenant, setTenant] = useState(unbound);
  useFocus(() => {
    readBinding().then(setTenant);
  });
  return tenant;
}
