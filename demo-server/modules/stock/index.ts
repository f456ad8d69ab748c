import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { statusList } from '../../server/statuses';
import { requireCompany } from '../organisation/company';
import { auditsOf } from './audits';
import { binOrderOperations } from './binOrders';
import { binOperations } from './bins';
import { stockRequestList, stockRequestOperations } from './requests';

export const stock: DemoModule = {
  operations: [stockRequestOperations, binOperations, binOrderOperations],
  masterLists: {
    [EnumTypes.VOUCHER_TYPE.back_store_sr]: stockRequestList,
    [QOVStringConsts.DynamicCycleCount]: voucherList(auditRows, ({ name, number }) => [name, number]),
  },
  byVoucherType: {
    [QOVStringConsts.DynamicCycleCount]: {
      GetStatusByVoucherType: (request) => statusList(request, Object.entries(EnumTypes.STOCK_AUDIT_STATUS)),
    },
  },
};

function auditRows(request: BackendRequest) {
  requireCompany(request);
  return auditsOf(request).map(({ guid_id, name, number, created, status }) => ({
    guid_id,
    name,
    number,
    created_date: created,
    voucher_status: EnumTypes.STOCK_AUDIT_STATUS[status],
    status_id: EnumTypes.STOCK_AUDIT_STATUS[status],
  }));
}
