import type { ScreenTable } from '@/core/navigation/navigation';
import type { OpeningPeriod, PickerRequestWithDefault, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { Coordinate } from '@/platform/position';
import type { PickerFlag } from './picker/sources';

type VisitKind = 'visit' | 'attendance';

type VisitRow = { guid_id: string; created_date?: string };

/** What a next visit takes over from the visit that it follows. */
export type NextVisit = {
  parentFieldVisitId?: number;
  partnerType?: number;
  partnerId?: number;
  partnerName?: string;
  partnerNote?: string;
  facilityType?: number;
  facilityId?: number;
  facilityName?: string;
  facilityNote?: string;
};

export type FieldSalesScreens = {
  /** Home of field sales. */
  FieldSalesTabNavigation: undefined;
  FieldSalesCommonList: PickerRequestWithDefault & { flag?: PickerFlag; partnerId?: number };
  /** No request takes `voucherType` or `masterType`. */
  FieldSalesClientList: (OpeningPeriod & { statusId?: number; voucherType?: number; masterType?: number }) | undefined;
  FieldSalesClientAdd: undefined;
  /** These two are made for the tab bar, which doesn't show them yet. Only tests open them. */
  FieldSalesDashboard: undefined;
  FieldSalesAdmin: undefined;
  /** Check in and out at the office, or plan a visit. */
  FieldSalesVisitAndAttendanceAdd: NextVisit & { flag: VisitKind };
  FieldSalesVisitAttendanceList: VoucherListRequest & { flag: VisitKind };
  FieldSalesVisitDetailsAndTrack: { voucherDataFromList?: VisitRow };
  FieldSalesVisitDetails: { orderDetailsFromList?: VisitRow; flag?: VisitKind; isFromList?: boolean };
  /** Plan a route. */
  VisitOnMap: undefined;
  /** Find an address. */
  AutoComplete: {
    flag: 'from' | 'to';
    address?: string;
    addressBackF(flag: 'from' | 'to', description: string, coordinate: Coordinate): void;
  };
  DirectionApi: undefined;
};

export const fieldSalesScreens: ScreenTable<FieldSalesScreens> = {
  FieldSalesTabNavigation: () => require('./home/FieldSalesTabNavigation').FieldSalesTabNavigation,
  FieldSalesCommonList: () => require('./picker/FieldSalesCommonList').FieldSalesCommonList,
  FieldSalesVisitAndAttendanceAdd: () =>
    require('./visits/form/FieldSalesVisitAndAttendanceAdd').FieldSalesVisitAndAttendanceAdd,
  FieldSalesVisitAttendanceList: () => require('./visits/FieldSalesVisitAttendanceList').FieldSalesVisitAttendanceList,
  FieldSalesVisitDetails: () => require('./visits/details/FieldSalesVisitDetails').FieldSalesVisitDetails,
  FieldSalesClientList: () => require('./clients/FieldSalesClientList').FieldSalesClientList,
  FieldSalesClientAdd: () => require('./clients/FieldSalesClientAdd').FieldSalesClientAdd,
  FieldSalesDashboard: () => require('./dashboard/FieldSalesDashboard').FieldSalesDashboard,
  FieldSalesAdmin: () => require('./dashboard/FieldSalesAdmin').FieldSalesAdmin,
  FieldSalesVisitDetailsAndTrack: () => require('./maps/FieldSalesVisitDetailsAndTrack').FieldSalesVisitDetailsAndTrack,
  VisitOnMap: () => require('./maps/VisitOnMap').VisitOnMap,
  AutoComplete: () => require('./maps/AutoComplete').AutoComplete,
  DirectionApi: () => require('./maps/DirectionApi').DirectionApi,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FieldSalesScreens {}
  }
}
