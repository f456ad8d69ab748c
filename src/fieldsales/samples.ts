import { first, ignore, type Samples } from '@/testing/samples';
import { fieldRecordsOf, ordersOf } from '../../demo-server/modules/fieldsales/data';
import { type FieldSalesScreens, fieldSalesScreens } from './screens';

export const samples: Samples<FieldSalesScreens> = {
  table: fieldSalesScreens,
  app: 'fieldsales',
  user: 'manager',
  screens: {
    FieldSalesTabNavigation: [{ main: true }, { tab: 'Shop' }],
    FieldSalesCommonList: { params: { flag: 'Distributor', callbackHandleF: ignore } },
    FieldSalesVisitAndAttendanceAdd: [
      { name: 'attendance', params: { flag: 'attendance' }, main: true },
      { name: 'visit', params: { flag: 'visit' }, main: true },
    ],
    FieldSalesVisitAttendanceList: [
      { name: 'visits', params: { flag: 'visit', voucherType: 501, masterType: 2 }, main: true },
      { name: 'attendance', params: { flag: 'attendance', voucherType: 502, masterType: 2 } },
    ],
    FieldSalesVisitDetails: {
      main: true,
      params: (data) => ({
        orderDetailsFromList: first(fieldRecordsOf(data), (visit) => ordersOf(data, visit).length),
      }),
    },
    FieldSalesVisitDetailsAndTrack: {
      params: (data) => ({ voucherDataFromList: first(fieldRecordsOf(data), (record) => record.partner_row_id) }),
    },
    FieldSalesClientList: { main: true },
    FieldSalesClientAdd: { main: true },
    FieldSalesDashboard: [{ main: true }, { name: 'salesPerson', user: 'staff' }],
    VisitOnMap: { main: true },
    AutoComplete: { params: { flag: 'from', address: 'Pune', addressBackF: ignore } },
  },
};
