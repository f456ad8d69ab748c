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
  PROQCTaskAdd: () => require('./PROQCTaskAdd').PROQCTaskAdd,
  PROCommonList: () => require('./picker').PROCommonList,
  PROUserActions: () => require('./PROUserActions').PROUserActions,
  PROTabNavigatorInit: () => require('./PROUserActions').PROTabNavigatorInit,
  PROProcessSession: () => require('./sessions/PROProcessSession').PROProcessSession,
  PROUserSession: () => require('./sessions/ResourceSession').ResourceSession,
  PROMachineSession: () => require('./sessions/ResourceSession').ResourceSession,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProductionScreens {}
  }
}
