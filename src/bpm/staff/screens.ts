import { chatScreens } from '@/chat/screens';
import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, PeriodFilterData, PickerRequest } from '@/core/navigation/routeTypes';

export type StaffScreens = {
  /** The user's own shifts, a member's, or all that can be assigned. */
  BPMAdminShiftList:
    | {
        flag?: 'MyShifts' | 'TeamShifts' | 'Team' | 'Stores';
        UserId?: number;
        /** Names the member in the assign panel. */
        userName?: string;
        selectedIdsArray?: number[];
      }
    | undefined;
  BPMAdminShift: undefined;
  BPMAdminShiftsCommonList: PickerRequest;
  BPMAdminShiftDetails: { guid_id: string };
  /** The shift, team and store lists show it as a panel. As a screen it has nobody to assign to. */
  BPMAdminShiftsAssign: undefined;
  BPMAdminTeamList: undefined;
  BPMAdminStoresList: undefined;
  BPMAdminStoreOrTeamListFilter: FilterRequest<PeriodFilterData>;
  BPMAlert: undefined;
  /** What one alert found. */
  BPMAlertList: { guid_id: string; type?: number };
  BPMAlertCommonList: PickerRequest;
  BPMAdminNotify: undefined;
  BPMAdminNotifyList: undefined;
  BPMAdminNotifyCommonList: PickerRequest;
  /** The same menu as the chat's. */
  BPMAdminMyTeam: undefined;
};

const picker = () => (require('./pickers') as typeof import('./pickers')).StaffPicker;
const targetList = () => (require('./team/targetLists') as typeof import('./team/targetLists')).TeamOrStoreList;

export const staffScreens: ScreenTable<StaffScreens> = {
  BPMAdminShiftList: () => (require('./shifts/ShiftList') as typeof import('./shifts/ShiftList')).ShiftList,
  BPMAdminShift: () => (require('./shifts/ShiftForm') as typeof import('./shifts/ShiftForm')).ShiftForm,
  BPMAdminShiftsCommonList: picker,
  BPMAdminShiftDetails: () => (require('./shifts/ShiftDetails') as typeof import('./shifts/ShiftDetails')).ShiftDetails,
  BPMAdminShiftsAssign: () =>
    (require('./assign/BPMAdminShiftsAssign') as typeof import('./assign/BPMAdminShiftsAssign')).BPMAdminShiftsAssign,
  BPMAdminTeamList: targetList,
  BPMAdminStoresList: targetList,
  BPMAdminStoreOrTeamListFilter: () => (require('./team/filters') as typeof import('./team/filters')).StaffFilter,
  BPMAlert: () => (require('./alerts/AlertForm') as typeof import('./alerts/AlertForm')).AlertForm,
  BPMAlertList: () => (require('./alerts/AlertItems') as typeof import('./alerts/AlertItems')).AlertItems,
  BPMAlertCommonList: picker,
  BPMAdminNotify: () => (require('./notify/NotifyForm') as typeof import('./notify/NotifyForm')).NotifyForm,
  BPMAdminNotifyList: () => (require('./notify/registers') as typeof import('./notify/registers')).StaffRegister,
  BPMAdminNotifyCommonList: picker,
  BPMAdminMyTeam: chatScreens.ChatContactsTypeList,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StaffScreens {}
  }
}
