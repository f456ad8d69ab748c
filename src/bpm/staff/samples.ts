import { first, ignore, type Samples } from '@/testing/samples';
import { shiftsOf } from '../../../demo-server/modules/staff/shiftData';
import { type StaffScreens, staffScreens } from './screens';

export const samples: Samples<StaffScreens> = {
  table: staffScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMAdminShiftList: [
      { params: { flag: 'MyShifts' } },
      { name: 'member', main: true, params: { flag: 'TeamShifts', UserId: 2 } },
      { name: 'all' },
    ],
    BPMAdminShift: { main: true },
    BPMAdminShiftsCommonList: { params: { flag: 'TimeZone', callbackmethod: ignore } },
    BPMAdminShiftDetails: {
      params: (data) => ({ guid_id: first(shiftsOf(data).shifts, ({ days }) => days.length).guid_id }),
    },
    BPMAdminShiftsAssign: { main: true },
    BPMAdminTeamList: { main: true },
    BPMAdminStoreOrTeamListFilter: { params: { filterCallBack: ignore } },
    BPMAlertList: { params: { guid_id: 'below-target' } },
    BPMAlertCommonList: { params: { pageTitle: 'Frequency', flag: 'Frequency', callbackmethod: ignore } },
    BPMAdminNotify: { main: true },
    BPMAdminNotifyCommonList: { params: { pageTitle: 'User', flag: 'User', callbackmethod: ignore } },
  },
};
