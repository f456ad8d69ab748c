import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { OpeningPeriod, PickerRequestWithDefault, VoucherListRequest } from '@/core/navigation/routeTypes';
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
  FieldSalesClientList: (OpeningPeriod & { statusId?: number }) | undefined;
  FieldSalesClientAdd: undefined;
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
    addressBackF(flag: string, description: string, coordinate: { latitude: number; longitude: number }): void;
  };
  DirectionApi: undefined;
};

export const fieldSalesScreens: ScreenTable<FieldSalesScreens> = {
  FieldSalesTabNavigation: () => require('./home/Home').FieldSalesTabNavigation,
  FieldSalesCommonList: () => require('./picker/FieldSalesCommonList').FieldSalesCommonList,
  FieldSalesClientList: comingSoon,
  FieldSalesClientAdd: comingSoon,
  FieldSalesAdmin: comingSoon,
  FieldSalesVisitAndAttendanceAdd: () => require('./visits/form/VisitAndAttendanceAdd').FieldSalesVisitAndAttendanceAdd,
  FieldSalesVisitAttendanceList: () => require('./visits/VisitAttendanceList').FieldSalesVisitAttendanceList,
  FieldSalesVisitDetailsAndTrack: comingSoon,
  FieldSalesVisitDetails: () => require('./visits/details/VisitDetails').FieldSalesVisitDetails,
  VisitOnMap: comingSoon,
  AutoComplete: comingSoon,
  DirectionApi: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FieldSalesScreens {}
  }
}
