import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { PickerRequestWithDefault } from '@/core/navigation/routeTypes';

export type ProductionScreens = {
  PROQCTaskAdd: undefined;
  /** Pick an order, a SKU, a process, a user or a machine. */
  PROCommonList: PickerRequestWithDefault & {
    proOrderGuid?: string;
    proOrderItemSKUProcessData?: object[];
    proOrderProcessSKUData?: object[];
    orderGuid?: string;
    voucherType?: number;
    process_id?: number;
    sku_id?: number;
    production_position_type?: number;
  };
  /** Home of production. */
  PROUserActions: undefined;
  PROTabNavigatorInit: undefined;
  PROProcessSession: undefined;
  PROUserSession: undefined;
  PROMachineSession: undefined;
};

export const productionScreens: ScreenTable<ProductionScreens> = {
  PROQCTaskAdd: comingSoon,
  PROCommonList: comingSoon,
  PROUserActions: comingSoon,
  PROTabNavigatorInit: comingSoon,
  PROProcessSession: comingSoon,
  PROUserSession: comingSoon,
  PROMachineSession: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProductionScreens {}
  }
}
