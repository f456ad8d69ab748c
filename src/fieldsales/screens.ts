import type { ScreenTable } from '@/core/navigation/navigation';
import type { OpeningPeriod, PickerRequestWithDefault, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { Coordinate } from '@/platform/position';
import type { PickerFlag } from './picker/sources';

type VisitKind = 'visit' | 'attendance';

type VisitRow = { guid_id: string; code?: string; created_date?: string };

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
  FieldSalesTabNavigation: () =>
    (require('./home/FieldSalesTabNavigation') as typeof import('./home/FieldSalesTabNavigation'))
      .FieldSalesTabNavigation,
  FieldSalesCommonList: () =>
    (require('./picker/FieldSalesCommonList') as typeof import('./picker/FieldSalesCommonList')).FieldSalesCommonList,
  FieldSalesVisitAndAttendanceAdd: () =>
    (
      require('./visits/form/FieldSalesVisitAndAttendanceAdd') as typeof import('./visits/form/FieldSalesVisitAndAttendanceAdd')
    ).FieldSalesVisitAndAttendanceAdd,
  FieldSalesVisitAttendanceList: () =>
    (require('./visits/FieldSalesVisitAttendanceList') as typeof import('./visits/FieldSalesVisitAttendanceList'))
      .FieldSalesVisitAttendanceList,
  FieldSalesVisitDetails: () =>
    (require('./visits/details/FieldSalesVisitDetails') as typeof import('./visits/details/FieldSalesVisitDetails'))
      .FieldSalesVisitDetails,
  FieldSalesClientList: () =>
    (require('./clients/FieldSalesClientList') as typeof import('./clients/FieldSalesClientList')).FieldSalesClientList,
  FieldSalesClientAdd: () =>
    (require('./clients/FieldSalesClientAdd') as typeof import('./clients/FieldSalesClientAdd')).FieldSalesClientAdd,
  FieldSalesDashboard: () =>
    (require('./dashboard/FieldSalesDashboard') as typeof import('./dashboard/FieldSalesDashboard'))
      .FieldSalesDashboard,
  FieldSalesAdmin: () =>
    (require('./dashboard/FieldSalesAdmin') as typeof import('./dashboard/FieldSalesAdmin')).FieldSalesAdmin,
  FieldSalesVisitDetailsAndTrack: () =>
    (require('./maps/FieldSalesVisitDetailsAndTrack') as typeof import('./maps/FieldSalesVisitDetailsAndTrack'))
      .FieldSalesVisitDetailsAndTrack,
  VisitOnMap: () => (require('./maps/VisitOnMap') as typeof import('./maps/VisitOnMap')).VisitOnMap,
  AutoComplete: () => (require('./maps/AutoComplete') as typeof import('./maps/AutoComplete')).AutoComplete,
  DirectionApi: () => (require('./maps/DirectionApi') as typeof import('./maps/DirectionApi')).DirectionApi,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FieldSalesScreens {}
  }
}
