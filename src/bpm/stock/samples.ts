import { type DemoData, first, ignore, notBuilt, type Samples } from '@/testing/samples';
import { soldOutCode } from '../../../demo-server/modules/catalogue/stock';
import { binOrdersOf } from '../../../demo-server/modules/stock/binOrders';
import { type StockScreens, stockScreens } from './screens';

const bin = { binId: 'BIN-101', name: 'Shirts', area: 'Back store, rack 1' };

function binOrder(data: DemoData, wanted: string) {
  const { guid_id, number } = first(binOrdersOf(data), ({ status }) => status === wanted);
  return { guid_id, orderId: number };
}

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
    BPMBinList: { main: true },
    BPMBinAdd: [{}, { name: 'edit', params: { item: bin, type: 'edit' } }],
    BPMBinToBinTransfer: [
      { params: { pageType: 'BTBTransfer' } },
      { name: 'binItems', params: { pageType: 'binItems', binData: bin } },
      {
        name: 'pick',
        main: true,
        params: (data) => ({ pageType: 'pick', orderData: binOrder(data, 'Partially_picked') }),
      },
    ],
    BPMExternalOrderList: [{}, { name: 'accepted', main: true, params: { statusId: 2 } }],
    BPMExternalOrderDetails: [
      { main: true, params: (data) => ({ orderDetailsFromList: binOrder(data, 'Pickup_Completed') }) },
      { name: 'noOrder' },
    ],
    BPMBinOrderListFilter: { params: { filterCallBack: ignore } },
    BPMBackStoreStockRequestList: { main: true, params: { statusId: 0, voucherType: 519, masterType: 2 } },
    BPMBackStoreStockRequestListFilter: { params: { filterCallBack: ignore } },
    SKUSearch: notBuilt,
    ProductSearch: notBuilt,
    DeviceNotFound: [{ main: true, params: { searchingFor: '8901234567890' } }, { name: 'noCode' }],
  },
};
