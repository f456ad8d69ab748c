import { QOVStringConsts } from '@/core/constants/enums';
import { first, ignore, type Samples } from '@/testing/samples';
import { missedSaleForm } from '../../../demo-server/modules/forms/data';
import { missedSalesOf } from '../../../demo-server/modules/records/missedSales';
import { resourcesOf } from '../../../demo-server/modules/resources/data';
import { tasksOf } from '../../../demo-server/modules/tasks/data';
import { visitsOf } from '../../../demo-server/modules/visits/data';
import { type RecordScreens, recordScreens } from './screens';

export const samples: Samples<RecordScreens> = {
  table: recordScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMVisitList: { main: true },
    BPMVisitDetails: {
      main: true,
      params: (data) => ({
        params: { guid_id: first(visitsOf(data), ({ status }) => status === 'Completed').guid_id },
      }),
    },
    BPMVisitListFilter: { params: { filterCallBack: ignore } },
    BPMStoreResourceList: { main: true, params: { type: QOVStringConsts.SectionDivisions } },
    BPMStoresCommonList: [
      {
        params: (data) => {
          const { voucher_type, name, guid_id } = first(resourcesOf(data).levels);
          return { type: voucher_type, name, dataRow: { guid_id } };
        },
      },
      { name: 'empty' },
    ],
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
    FeedbackReview: [
      {
        main: true,
        params: (data) => ({
          reference: {
            SelectedItem: { taskGuid: first(tasksOf(data), ({ status }) => status === 'Submitted').guid_id },
          },
        }),
      },
      {
        name: 'product',
        main: true,
        params: {
          flag: 'OnImage',
          reference: {
            SelectedItem: { task_row_id: 1, form_type: 1, attachment_urls: ['/garments/front/0/shirt-blue.svg', ''] },
          },
        },
      },
    ],
  },
};
