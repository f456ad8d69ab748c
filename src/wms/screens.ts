import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { FilterRequest, PickerRequest, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { VoucherRequest } from './documents/listRow';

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
  WMSCommonList: PickerRequest & {
    voucherType?: number;
    masterType?: number;
    currentStatusId?: number;
    voucherId?: number;
    partnerId?: number;
    secondaryPartnerId?: number;
    pickFromId?: number;
    deliveryToId?: number;
    /** The side being picked: 0 organisation, 1 partner. */
    pickDeliveryType?: number;
    /** The type of the source documents. */
    refType?: number;
  };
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
  WMSDashboard: comingSoon,
  WMSVoucherList: comingSoon,
  WMSVoucherListFilter: comingSoon,
  WMSVoucherDetails: comingSoon,
  WMSVoucherItemList: comingSoon,
  WMSCommonList: comingSoon,
  WMSScan: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WarehouseScreens {}
  }
}
