import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod, PickerRequest } from '@/core/navigation/routeTypes';
import type { BinRecord } from './bins/bins';

type Shipment = { asn: string; sourceId: string };

/** `flag` says whose search this is, `type` the category that the task calendar then opens with. */
type ProductSearch = { flag?: 'ProductDetails' | 'Launched Products' | 'Visits'; type?: number };

export type StockScreens = {
  /** Shipments on their way to the store. */
  BPMAdminStoreGRNList: undefined;
  BPMAdminStoreGRNListItems: { asn: string };
  BPMShipmentStatusTracking: { dataRow: Shipment };
  /** Scan a product; the mode decides what happens to the code. */
  BPMScanItemDetails:
    | {
        flag?: 'ProductDetails' | 'AddToCart' | 'BlockChain' | 'OmniInventory' | 'ScanForCredit';
        scanCallBackF?(code: string): void;
      }
    | undefined;
  /** A cycle count: its styles, and one level down the variants of a style. */
  BPMStockAudit:
    | {
        flag: 'Styles';
        guid_id: string;
        /** As the list shows it; the audit's own record has no name. */
        name?: string;
      }
    | {
        flag: 'Variants';
        styleId: number;
        styleCode: string;
        stockAuditGuid: string;
        stockAuditId: number;
        facilityId: number;
      };
  /** Count into an audit, or receive cartons. */
  BPMAuditScan:
    | { flag: 'audit'; scanType: 'add' | 'remove'; stockAuditId: number; facilityId: number }
    | { flag: 'grn'; asn?: string };
  BPMAdminAuditList: undefined;
  BPMAddStockAudit: undefined;
  /** Pick a store. */
  BPMAdminAuditCommonList: PickerRequest;
  BPMStockAuditListFilter: FilterRequest;
  /** Rendered inside the scanner and the product details, which fill it. */
  BPMVariantsOrderForm: undefined;
  BPMInventoryStoreWiseList: { barcode?: string } | undefined;
  BPMBinList: (OpeningPeriod & { statusId?: number }) | undefined;
  /** Create a bin, or edit `item`. */
  BPMBinAdd: { item?: BinRecord; type?: 'edit' } | undefined;
  /** Scan between bins, into one bin, or to pick an order. */
  BPMBinToBinTransfer:
    | { pageType: 'BTBTransfer' }
    | { pageType: 'binItems'; binData: BinRecord }
    | { pageType: 'pick'; orderData: { guid_id: string; orderId: string } }
    | undefined;
  BPMExternalOrderDetails: { orderDetailsFromList?: { guid_id?: string; orderId?: string } } | undefined;
  BPMExternalOrderList: (OpeningPeriod & { statusId?: number; dateRangeId?: number }) | undefined;
  BPMBinOrderListFilter: FilterRequest;
  BPMBackStoreStockRequestList: OpeningPeriod & {
    statusId?: number;
    voucherType?: number;
    masterType?: number;
    dateRangeId?: number;
    /** A request to show: its number becomes the search. */
    orderDetailsFromList?: { row_id?: number; guid_id?: string; number?: string };
  };
  BPMBackStoreStockRequestListFilter: FilterRequest;
  /** Find a product by a typed or scanned SKU or EAN. */
  SKUSearch: ProductSearch | undefined;
  ProductSearch: ProductSearch | undefined;
  /** The backend refuses the code `searchingFor`. Only its `reason` tells an unknown code from an outage. */
  DeviceNotFound: { searchingFor?: string; reason?: string; fromFlag?: string } | undefined;
  /** Set how many of a product are damaged. */
  ProductInventorySearch: undefined;
};

export const stockScreens: ScreenTable<StockScreens> = {
  BPMAdminStoreGRNList: () =>
    (require('./shipments/ShipmentList') as typeof import('./shipments/ShipmentList')).ShipmentList,
  BPMAdminStoreGRNListItems: () =>
    (require('./shipments/ShipmentItems') as typeof import('./shipments/ShipmentItems')).ShipmentItems,
  BPMShipmentStatusTracking: () =>
    (require('./shipments/ShipmentTracking') as typeof import('./shipments/ShipmentTracking')).ShipmentTracking,
  BPMScanItemDetails: () =>
    (require('./lookup/ProductScanner') as typeof import('./lookup/ProductScanner')).ProductScanner,
  BPMStockAudit: () => (require('./audits/StockAudit') as typeof import('./audits/StockAudit')).StockAudit,
  BPMAuditScan: () => (require('./audits/AuditScan') as typeof import('./audits/AuditScan')).AuditScan,
  BPMAdminAuditList: () => (require('./audits/AuditList') as typeof import('./audits/AuditList')).AuditList,
  BPMAddStockAudit: () => (require('./audits/AddAudit') as typeof import('./audits/AddAudit')).AddAudit,
  BPMAdminAuditCommonList: () => (require('./audits/StorePicker') as typeof import('./audits/StorePicker')).StorePicker,
  BPMStockAuditListFilter: () => (require('./filters') as typeof import('./filters')).StockFilter,
  BPMVariantsOrderForm: () =>
    (require('./lookup/BPMVariantsOrderFormScreen') as typeof import('./lookup/BPMVariantsOrderFormScreen'))
      .BPMVariantsOrderFormScreen,
  BPMInventoryStoreWiseList: () =>
    (require('./lookup/OmniInventory') as typeof import('./lookup/OmniInventory')).OmniInventory,
  BPMBinList: () => (require('./bins/BinList') as typeof import('./bins/BinList')).BinList,
  BPMBinAdd: () => (require('./bins/BinEditor') as typeof import('./bins/BinEditor')).BinEditor,
  BPMBinToBinTransfer: () =>
    (require('./bins/scanning/BinScanScreen') as typeof import('./bins/scanning/BinScanScreen')).BinScanScreen,
  BPMExternalOrderDetails: () =>
    (require('./binOrders/OrderDetails') as typeof import('./binOrders/OrderDetails')).OrderDetails,
  BPMExternalOrderList: () => (require('./binOrders/OrderList') as typeof import('./binOrders/OrderList')).OrderList,
  BPMBinOrderListFilter: () => (require('./filters') as typeof import('./filters')).StockFilter,
  BPMBackStoreStockRequestList: () =>
    (require('./requests/RequestList') as typeof import('./requests/RequestList')).RequestList,
  BPMBackStoreStockRequestListFilter: () => (require('./filters') as typeof import('./filters')).StockFilter,
  SKUSearch: () => (require('./lookup/SKUSearch') as typeof import('./lookup/SKUSearch')).SKUSearch,
  ProductSearch: () => (require('./lookup/ProductSearch') as typeof import('./lookup/ProductSearch')).ProductSearch,
  DeviceNotFound: () => (require('./lookup/DeviceNotFound') as typeof import('./lookup/DeviceNotFound')).DeviceNotFound,
  ProductInventorySearch: () =>
    (require('./lookup/DamagedStock') as typeof import('./lookup/DamagedStock')).DamagedStock,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StockScreens {}
  }
}
