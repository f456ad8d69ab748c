import type { ScreenTable } from '@/core/navigation/navigation';
import type { PickerRequestWithDefault } from '@/core/navigation/routeTypes';
import type { PickerContext } from './picker';

export type ProductionScreens = {
  PROQCTaskAdd: undefined;
  /** Pick an order, a SKU, a process, a user or a machine. */
  PROCommonList: PickerRequestWithDefault & PickerContext;
  /** Home of production. */
  PROUserActions: undefined;
  PROTabNavigatorInit: undefined;
  PROProcessSession: undefined;
  PROUserSession: undefined;
  PROMachineSession: undefined;
};

export const productionScreens: ScreenTable<ProductionScreens> = {
  PROQCTaskAdd: () => (require('./PROQCTaskAdd') as typeof import('./PROQCTaskAdd')).PROQCTaskAdd,
  PROCommonList: () => (require('./picker') as typeof import('./picker')).PROCommonList,
  PROUserActions: () => (require('./PROUserActions') as typeof import('./PROUserActions')).PROUserActions,
  PROTabNavigatorInit: () => (require('./PROUserActions') as typeof import('./PROUserActions')).PROTabNavigatorInit,
  PROProcessSession: () =>
    (require('./sessions/PROProcessSession') as typeof import('./sessions/PROProcessSession')).PROProcessSession,
  PROUserSession: () =>
    (require('./sessions/ResourceSession') as typeof import('./sessions/ResourceSession')).ResourceSession,
  PROMachineSession: () =>
    (require('./sessions/ResourceSession') as typeof import('./sessions/ResourceSession')).ResourceSession,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProductionScreens {}
  }
}
