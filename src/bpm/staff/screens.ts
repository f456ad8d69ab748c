import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { FilterRequest, PeriodFilterData, PickerRequest } from '@/core/navigation/routeTypes';

export type StaffScreens = {
  /** The user's own shifts, a member's, or all that can be assigned. */
  BPMAdminShiftList:
    | {
        flag?: 'MyShifts' | 'TeamShifts' | 'Team' | 'Stores';
        UserId?: number;
        selectedIdsArray?: number[];
      }
    | undefined;
  BPMAdminShift: undefined;
  BPMAdminShiftsCommonList: PickerRequest;
  BPMAdminShiftDetails: { guid_id: string };
  /** Rendered inside the shift, team and store lists, which fill it. */
  BPMAdminShiftsAssign: undefined;
  BPMAdminTeamList: { statusId?: number } | undefined;
  BPMAdminStoresList: { statusId?: number } | undefined;
  BPMAdminStoreOrTeamListFilter: FilterRequest<PeriodFilterData>;
  BPMAlert: undefined;
  /** What one alert found. */
  BPMAlertList: { guid_id: string; type?: number; statusId?: number };
  BPMAlertCommonList: PickerRequest;
  BPMAdminNotify: undefined;
  BPMAdminNotifyList: undefined;
  BPMAdminNotifyCommonList: PickerRequest;
  BPMAdminMyTeam: undefined;
};

export const staffScreens: ScreenTable<StaffScreens> = {
  BPMAdminShiftList: () => require('./ShiftList').ShiftList,
  BPMAdminShift: comingSoon,
  BPMAdminShiftsCommonList: comingSoon,
  BPMAdminShiftDetails: comingSoon,
  BPMAdminShiftsAssign: comingSoon,
  BPMAdminTeamList: comingSoon,
  BPMAdminStoresList: comingSoon,
  BPMAdminStoreOrTeamListFilter: () => require('./filters').StaffFilter,
  BPMAlert: comingSoon,
  BPMAlertList: comingSoon,
  BPMAlertCommonList: comingSoon,
  BPMAdminNotify: comingSoon,
  BPMAdminNotifyList: () => require('./registers').StaffRegister,
  BPMAdminNotifyCommonList: comingSoon,
  BPMAdminMyTeam: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StaffScreens {}
  }
}
