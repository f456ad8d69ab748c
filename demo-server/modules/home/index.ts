import { QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { alertCounts, alertOperations } from './alerts';
import { dashboardOperations } from './dashboard';
import { insightOperations } from './insights';

export const home: DemoModule = {
  operations: [alertOperations, dashboardOperations, insightOperations],
  masterLists: { [QOVStringConsts.bpm_alerts]: voucherList(alertCounts) },
};
