import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { statusList } from '../../server/statuses';

export const stock: DemoModule = {
  byVoucherType: {
    [QOVStringConsts.DynamicCycleCount]: {
      GetStatusByVoucherType: (request) => statusList(request, Object.entries(EnumTypes.STOCK_AUDIT_STATUS)),
    },
  },
};
