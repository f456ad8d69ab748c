import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type RecordScreens, recordScreens } from './screens';

export const samples: Samples<RecordScreens> = {
  table: recordScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMVisitDetails: notBuilt,
    BPMVisitListFilter: { params: { filterCallBack: ignore } },
    BPMStoreResourceList: notBuilt,
    BPMStoresCommonList: notBuilt,
    BPMAdminCustomerListFilter: { params: { filterCallBack: ignore } },
    BPMAdminLOSDetails: notBuilt,
    BPMAdminLOSCommonList: notBuilt,
    BPMAdminLOSListFilter: { params: { filterCallBack: ignore } },
    BPMAdminFeedbackListFilter: { params: { filterCallBack: ignore } },
    BPMAdminFeedbackCommonList: notBuilt,
    BPMAdminAppointmentList: { main: true },
    BPMAdminAppointmentListFilter: { params: { filterCallBack: ignore } },
    BPMAdminAppointmentCommonList: notBuilt,
    BPMAdminShiftListFilter: { params: { filterCallBack: ignore } },
    FeedbackReview: notBuilt,
  },
};
