import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type StaffScreens, staffScreens } from './screens';

export const samples: Samples<StaffScreens> = {
  table: staffScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMAdminShiftList: [{ params: { flag: 'MyShifts' } }, { name: 'all' }],
    BPMAdminShiftsCommonList: notBuilt,
    BPMAdminShiftDetails: notBuilt,
    BPMAdminStoreOrTeamListFilter: { params: { filterCallBack: ignore } },
    BPMAlertList: notBuilt,
    BPMAlertCommonList: notBuilt,
    BPMAdminNotifyCommonList: notBuilt,
  },
};
