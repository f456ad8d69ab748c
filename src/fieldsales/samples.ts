import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type FieldSalesScreens, fieldSalesScreens } from './screens';

export const samples: Samples<FieldSalesScreens> = {
  table: fieldSalesScreens,
  app: 'fieldsales',
  user: 'manager',
  screens: {
    FieldSalesTabNavigation: [{ main: true }, { tab: 'Shop' }],
    FieldSalesCommonList: { params: { flag: 'Distributor', callbackHandleF: ignore } },
    FieldSalesVisitAndAttendanceAdd: notBuilt,
    FieldSalesVisitAttendanceList: notBuilt,
    FieldSalesVisitDetailsAndTrack: notBuilt,
    FieldSalesVisitDetails: notBuilt,
    AutoComplete: notBuilt,
  },
};
