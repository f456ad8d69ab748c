import { notBuilt, type Samples } from '@/testing/samples';
import { type FieldSalesScreens, fieldSalesScreens } from './screens';

export const samples: Samples<FieldSalesScreens> = {
  table: fieldSalesScreens,
  app: 'fieldsales',
  user: 'manager',
  screens: {
    FieldSalesCommonList: notBuilt,
    FieldSalesVisitAndAttendanceAdd: notBuilt,
    FieldSalesVisitAttendanceList: notBuilt,
    FieldSalesVisitDetailsAndTrack: notBuilt,
    FieldSalesVisitDetails: notBuilt,
    AutoComplete: notBuilt,
  },
};
