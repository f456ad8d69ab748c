import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { soldOutCode } from '../../../demo-server/modules/catalogue/stock';
import { type StockScreens, stockScreens } from './screens';

export const samples: Samples<StockScreens> = {
  table: stockScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMAdminStoreGRNListItems: notBuilt,
    BPMShipmentStatusTracking: notBuilt,
    BPMScanItemDetails: notBuilt,
    BPMProductDetails: [
      { main: true, params: { params: { barcode: 'DV1003-NAVY-32', fromFlag: 'scan' } } },
      { name: 'soldOut', params: { params: { barcode: soldOutCode, fromFlag: 'scan' } } },
    ],
    BPMStockAudit: notBuilt,
    BPMAuditScan: notBuilt,
    BPMAdminAuditList: { main: true },
    BPMAdminAuditCommonList: [
      { params: { flag: 'Store', callbackmethod: ignore } },
      { name: 'facility', params: { flag: 'Facility', callbackmethod: ignore } },
    ],
    BPMStockAuditListFilter: { params: { filterCallBack: ignore } },
    BPMInventoryStoreWiseList: notBuilt,
    BPMBinToBinTransfer: notBuilt,
    BPMBinOrderListFilter: notBuilt,
    BPMBackStoreStockRequestList: notBuilt,
    BPMBackStoreStockRequestListFilter: notBuilt,
    SKUSearch: notBuilt,
    ProductSearch: notBuilt,
    DeviceNotFound: [{ main: true, params: { searchingFor: '8901234567890' } }, { name: 'noCode' }],
  },
};
