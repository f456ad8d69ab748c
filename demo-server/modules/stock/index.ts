import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { statusList } from '../../server/statuses';
import { companyCode } from '../organisation/data';
import { auditsOf } from './audits';
import { stockRequestOperations } from './requests';

export const stock: DemoModule = {
  operations: [stockRequestOperations],
  masterLists: {
    [QOVStringConsts.DynamicCycleCount]: voucherList(auditRows, ({ name, number }) => [name, number]),
  },
  byVoucherType: {
    [QOVStringConsts.DynamicCycleCount]: {
      GetStatusByVoucherType: (request) => statusList(request, Object.entries(EnumTypes.STOCK_AUDIT_STATUS)),
    },
  },
};

function auditRows(request: BackendRequest) {
  if (request.text('company_code') !== companyCode) refuse('There is no such company');
  return auditsOf(request).map(({ guid_id, name, number, created, status }) => ({
    guid_id,
    name,
    number,
    created_date: created,
    voucher_status: EnumTypes.STOCK_AUDIT_STATUS[status],
    status_id: EnumTypes.STOCK_AUDIT_STATUS[status],
  }));
}
