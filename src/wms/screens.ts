import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { FilterRequest, PickerRequest, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { VoucherRequest } from './documents/listRow';
import type { PickerContext } from './picker/sources';

/** A box or a storage location, as a scan finds it. */
type BoxOrLocation = { box_id?: number; box_code?: string; location_id?: number };

export type WarehouseScreens = {
  /** Home of the warehouse. */
  WMSTabNavigation: undefined;
  WMSHome: undefined;
  WMSDashboard: undefined;
  WMSVoucherList: VoucherListRequest;
  WMSVoucherListFilter: FilterRequest;
  WMSVoucherDetails: VoucherRequest;
  /** Work a document by its items, boxes or locations. */
  WMSVoucherItemList: VoucherRequest;
  /** Picks a value for a document; `pageTitle` names the list. */
  WMSCommonList: PickerRequest & PickerContext;
  WMSScan: VoucherRequest & {
    /** The document must have been saved. */
    voucherDataFromList: { guid_id: string };
    flag?: 'bulk' | 'single';
    showTab: 'items' | 'box' | 'location';
    selectedBoxLocData?: BoxOrLocation;
    scannedBoxLocDataBackF?(found: BoxOrLocation): void;
    extraData?: { placeholder?: string; message?: string };
  };
};

export const warehouseScreens: ScreenTable<WarehouseScreens> = {
  WMSTabNavigation: () => require('./Home').WMSTabNavigation,
  WMSHome: () => require('./Home').WMSHome,
  WMSDashboard: () => require('./WMSDashboard').WMSDashboard,
  WMSVoucherList: () => require('./documents/list/WMSVoucherList').WMSVoucherList,
  WMSVoucherListFilter: () => require('./documents/list/WMSVoucherListFilter').WMSVoucherListFilter,
  WMSVoucherDetails: () => require('./documents/details/WMSVoucherDetails').WMSVoucherDetails,
  WMSVoucherItemList: comingSoon,
  WMSCommonList: () => require('./picker/WMSCommonList').WMSCommonList,
  WMSScan: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WarehouseScreens {}
  }
}
