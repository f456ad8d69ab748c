import { type DemoData, first, ignore, type Samples } from '@/testing/samples';
import { auditsOf } from '../../../demo-server/modules/stock/audits';
import { binOrdersOf } from '../../../demo-server/modules/stock/binOrders';
import { type StockScreens, stockScreens } from './screens';

const bin = { binId: 'BIN-101', name: 'Shirts', area: 'Back store, rack 1' };

function binOrder(data: DemoData, wanted: string) {
  const { guid_id, number } = first(binOrdersOf(data), ({ status }) => status === wanted);
  return { guid_id, orderId: number };
}

const tracking = (asn: string) => ({ dataRow: { asn, sourceId: 'WH2' } });

const auditIn = (data: DemoData, wanted: string) => first(auditsOf(data), ({ status }) => status === wanted);

const auditStyles = (status: string) => (data: DemoData) =>
  ({ flag: 'Styles', guid_id: auditIn(data, status).guid_id }) as const;

function auditVariants(data: DemoData) {
  const { guid_id, row_id, store, lines } = auditIn(data, 'Completed');
  const { product } = first(lines).sku;
  return {
    flag: 'Variants',
    styleId: product.row_id,
    styleCode: product.code,
    stockAuditGuid: guid_id,
    stockAuditId: row_id,
    facilityId: store.row_id,
  } as const;
}

export const samples: Samples<StockScreens> = {
  table: stockScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMAdminStoreGRNList: { main: true },
    BPMAdminStoreGRNListItems: { params: { asn: 'ASN-7001' } },
    BPMShipmentStatusTracking: [
      { main: true, params: tracking('ASN-7001') },
      { name: 'twoTracks', params: tracking('ASN-7002') },
      { name: 'notStarted', params: tracking('ASN-7003') },
    ],
    BPMScanItemDetails: { params: { flag: 'ProductDetails', scanCallBackF: ignore } },
    BPMStockAudit: [
      { main: true, params: auditStyles('ScanInProcess') },
      { name: 'expired', params: auditStyles('Expired') },
      { name: 'variants', main: true, params: auditVariants },
    ],
    BPMAuditScan: { params: { flag: 'grn' } },
    BPMAdminAuditList: { main: true },
    BPMAdminAuditCommonList: [
      { params: { flag: 'Store', callbackmethod: ignore } },
      { name: 'facility', params: { flag: 'Facility', callbackmethod: ignore } },
    ],
    BPMStockAuditListFilter: { params: { filterCallBack: ignore } },
    BPMInventoryStoreWiseList: [{ main: true, params: { barcode: 'DV1003-NAVY-32' } }, { name: 'noCode' }],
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
    SKUSearch: { main: true, params: { flag: 'ProductDetails' } },
    DeviceNotFound: [
      { main: true, params: { searchingFor: '8901234567890', reason: 'There is no such product' } },
      { name: 'noCode' },
    ],
  },
};
