import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, PickerRequest, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { VoucherRequest } from './documents/listRow';
import type { Group } from './items/records';
import type { Tab } from './items/scans';
import type { PickerContext } from './picker/sources';

export type ScanRequest = VoucherRequest & {
  /** The document must have been saved. */
  voucherDataFromList: { guid_id: string };
  /** Unused: the kind of device decides between the camera and the bulk panel. */
  flag?: 'bulk' | 'single';
  /** What a code names. */
  showTab: Tab;
  selectedBoxLocData?: Group;
  scannedBoxLocDataBackF?(found: Group): void;
  extraData?: { placeholder?: string; message?: string };
};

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
  WMSScan: ScanRequest;
};

export const warehouseScreens: ScreenTable<WarehouseScreens> = {
  WMSTabNavigation: () =>
    (require('./home/WMSTabNavigation') as typeof import('./home/WMSTabNavigation')).WMSTabNavigation,
  WMSHome: () => (require('./home/WMSTabNavigation') as typeof import('./home/WMSTabNavigation')).WMSHome,
  WMSDashboard: () => (require('./home/WMSDashboard') as typeof import('./home/WMSDashboard')).WMSDashboard,
  WMSVoucherList: () =>
    (require('./documents/list/WMSVoucherList') as typeof import('./documents/list/WMSVoucherList')).WMSVoucherList,
  WMSVoucherListFilter: () =>
    (require('./documents/list/WMSVoucherListFilter') as typeof import('./documents/list/WMSVoucherListFilter'))
      .WMSVoucherListFilter,
  WMSVoucherDetails: () =>
    (require('./documents/details/WMSVoucherDetails') as typeof import('./documents/details/WMSVoucherDetails'))
      .WMSVoucherDetails,
  WMSVoucherItemList: () =>
    (require('./items/WMSVoucherItemList') as typeof import('./items/WMSVoucherItemList')).WMSVoucherItemList,
  WMSCommonList: () => (require('./picker/WMSCommonList') as typeof import('./picker/WMSCommonList')).WMSCommonList,
  WMSScan: () => (require('./scan/WMSScan') as typeof import('./scan/WMSScan')).WMSScan,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WarehouseScreens {}
  }
}
