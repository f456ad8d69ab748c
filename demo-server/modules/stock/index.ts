/*
 * Bundles the stock operations, two master lists and one status lookup into a single module
 * object. It keeps no state: stock requests and audits each supply their own rows, and the enums
 * supply the keys under which the lists are found.
 */
import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { statusList } from '../../server/statuses';
import { auditOperations, auditRows } from './auditOperations';
import { binOrderOperations } from './binOrders';
import { binOperations } from './bins';
import { inventoryOperations } from './inventory';
import { stockRequestList, stockRequestOperations } from './requests';
import { shipmentOperations } from './shipments';

export const stock: DemoModule = {
  operations: [
    auditOperations,
    inventoryOperations,
    shipmentOperations,
    stockRequestOperations,
    binOperations,
    binOrderOperations,
  ],
  masterLists: {
    [EnumTypes.VOUCHER_TYPE.back_store_sr]: stockRequestList,
    [QOVStringConsts.DynamicCycleCount]: voucherList(auditRows, ({ name, number }) => [name, number]),
  },
  byVoucherType: {
    [QOVStringConsts.DynamicCycleCount]: {
      // The enum's entries become pairs of key and value, so a status added to STOCK_AUDIT_STATUS
      // is offered here without another change.
      GetStatusByVoucherType: (request) => statusList(request, Object.entries(EnumTypes.STOCK_AUDIT_STATUS)),
    },
  },
};
