import { QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { alertCounts, alertOperations } from './alerts';
import { dashboardOperations } from './dashboard';

export const home: DemoModule = {
  operations: [alertOperations, dashboardOperations],
  masterLists: { [QOVStringConsts.bpm_alerts]: voucherList(alertCounts) },
};
