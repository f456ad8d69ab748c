import { first, ignore, notBuilt, type Samples } from '@/testing/samples';
import { missedSaleForm } from '../../../demo-server/modules/forms/data';
import { missedSalesOf } from '../../../demo-server/modules/records/missedSales';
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
    BPMAdminLOSForm: { main: true },
    BPMAdminLOSDetails: { main: true, params: (data) => ({ guid_id: first(missedSalesOf(data)).guid_id }) },
    BPMAdminLOSCommonList: [
      { params: { flag: 'LOSReason', callbackmethod: ignore } },
      {
        name: 'field',
        params: {
          flag: 'DynamicFields',
          pageTitle: 'Color',
          dynamicLOSFormId: missedSaleForm.id,
          attributeId: 12,
          callbackmethod: ignore,
        },
      },
    ],
    BPMAdminLOSListFilter: { params: { filterCallBack: ignore } },
    BPMAdminFeedbackListFilter: { params: { filterCallBack: ignore } },
    BPMAdminFeedBackForm: { main: true },
    BPMAdminFeedbackCommonList: [
      { params: { pageTitle: 'Ticket Assign To', callbackmethod: ignore } },
      { name: 'garments', params: { pageTitle: 'Type', flag: 'LOSType', category: 'JACKET', callbackmethod: ignore } },
    ],
    BPMAdminAppointmentList: { main: true },
    BPMAdminAppointmentListFilter: { params: { filterCallBack: ignore } },
    BPMAdminAppointment: { main: true },
    BPMAdminAppointmentCommonList: { params: { flag: 'Store', callbackmethod: ignore } },
    BPMAdminShiftListFilter: { params: { filterCallBack: ignore } },
    FeedbackReview: notBuilt,
  },
};
