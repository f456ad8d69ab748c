import { navigationRef, openByName } from '@/core/navigation/navigation';

type Route = { name: string; params: object };

let pending: Route | undefined;

/** Opens a tapped notification's screen: now, or on the next home during a sign-in or a module switch. */
export function openWhenHome(route: Route) {
  pending = route;
  openPendingTap();
}

export function openPendingTap() {
  if (!pending || !isHomeMounted()) return;
  const { name, params } = pending;
  dropPendingTap();
  openByName(name, params);
}

export function dropPendingTap() {
  pending = undefined;
}

const isHomeMounted = () =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.some(({ name, state }) => name === 'HomeStack' && state);
