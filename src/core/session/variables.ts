import { createVars, useVars } from './createVars';
import type { BillLine, ReturnCartLine } from './posLines';
import { type Person, type POSStoreSettings, person } from './posRecords';

/** A record as the backend sent it, chosen on one screen for the next. */
type ChosenRecord = {
  row_id?: number;
  guid_id?: string;
  name?: string;
  code?: string;
  [field: string]: unknown;
};

type VoucherData = { row_id: number; guid_id: string; voucher_type: number };
export type PortalData = { portal_logo: string; decimal_rounding: number };
type Partner = {
  code: string;
  guid_id: string;
  id: number;
  row_id: number | '';
  name: string;
  PhoneNumber: string;
  sku_name: string;
  tds_rate: number | string;
};

/** The list and document state that the point of sale and distributor ordering have in common. */
type DocumentVars = {
  PortalData: PortalData;
  StoreId: number;
  portalGuid: string;
  portalLogoUrl: string;
  masterType: number;
  PType: string;
  voucherType: number;
  voucherData: VoucherData;
  fromFacilityId: number;
  toFacilityId: number;
};

type B2BVars = DocumentVars & {
  DistributorData: Partner;
  DealerData: Partner;
  /** Filter of the offers list, once it was opened. */
  fromDate?: string;
  toDate?: string;
  payment?: number;
};

/** The distributor screens merge their whole set into this one. */
type ModuleVars = Partial<B2BVars> & {
  sidebarDynamicDashboard?: { name: string; row_id: number };
  selectedModuleObject: { label: string; row_id?: number; module?: string };
  CurrencySymbol: string;
};

type POSVars = DocumentVars & {
  itemData: { facility_sku_row_id: number };
  terminalId: number;
  customerId: string;
  isChatPageClosed: boolean;
  carryData: {
    voucherNo: string;
    voucherId: number;
    voucherGuid: string;
    fromFacilityId: number;
    voucherAmount: number;
  };
  sidebarDynamicDashboard: { name: string; code: string; row_id: number };
  POSCustomerData: Person;
  POSSalesPersonData: Person;
  POSCartItemsSKUBaseRowIdsArray: number[];
  POSCartItemsData: BillLine[];
  POSReturnCartItemsData: ReturnCartLine[];
  POSStoreData: ChosenRecord;
  POSStoreSettings: POSStoreSettings;
  POSTerminalData: ChosenRecord;
  POSTerminalUserData: { the_user_name?: string };
};

type FieldSalesVars = {
  FieldSalesDistributorData: ChosenRecord;
  FieldSalesDealerData: ChosenRecord;
  CurrentVisitId: number;
  CurrentVisitGuid: string;
};

/** The production order in work; 0 where nothing is chosen. */
export type ProOrderData = {
  proFacilityName: string | number;
  proFacilityId: number;
  proLevelType: number;
  proOrderName: string | number;
  proOrderId: number;
  proOrderGuid: string | number;
  proBaseSKUName: string | number;
  proBaseSKUId: number;
  proFacilitySKUId: number;
  proRoutingProcessName: string | number;
  proRoutingProcessCode: string | number;
  proRoutingProcessId: number;
};
type ProductionVars = { proOrderDetails: Record<string, unknown>; proOrderData: ProOrderData };

const noDocument = (): DocumentVars => ({
  PortalData: { portal_logo: '', decimal_rounding: 2 },
  StoreId: 0,
  portalGuid: '',
  portalLogoUrl: '',
  masterType: 0,
  PType: '',
  voucherType: 0,
  voucherData: { row_id: 0, guid_id: '', voucher_type: 0 },
  fromFacilityId: 0,
  toFacilityId: 0,
});
const noPerson = () => person({});
const noPartner = (): Partner => ({ ...noPerson(), row_id: '', sku_name: '', tds_rate: 0 });

const moduleVars = createVars<ModuleVars>(() => ({
  selectedModuleObject: { label: '', row_id: 0 },
  CurrencySymbol: '₹',
}));

const posVars = createVars<POSVars>(() => ({
  ...noDocument(),
  itemData: { facility_sku_row_id: 0 },
  terminalId: 0,
  customerId: '',
  isChatPageClosed: true,
  carryData: { voucherNo: '', voucherId: 0, voucherGuid: '', fromFacilityId: 0, voucherAmount: 0 },
  sidebarDynamicDashboard: { name: 'B2B Customer', code: 'B2B Customer', row_id: 0 },
  POSCustomerData: noPerson(),
  POSSalesPersonData: noPerson(),
  POSCartItemsSKUBaseRowIdsArray: [],
  POSCartItemsData: [],
  POSReturnCartItemsData: [],
  POSStoreData: {},
  POSStoreSettings: {},
  POSTerminalData: {},
  POSTerminalUserData: {},
}));

const b2bVars = createVars<B2BVars>(() => ({
  ...noDocument(),
  DistributorData: noPartner(),
  DealerData: noPartner(),
}));

const fieldSalesVars = createVars<FieldSalesVars>(() => ({
  FieldSalesDistributorData: {},
  FieldSalesDealerData: {},
  CurrentVisitId: 0,
  CurrentVisitGuid: '',
}));

const productionVars = createVars<ProductionVars>(() => ({
  proOrderDetails: {},
  proOrderData: {
    proFacilityName: 0,
    proFacilityId: 0,
    proLevelType: 0,
    proOrderName: 0,
    proOrderId: 0,
    proOrderGuid: 0,
    proBaseSKUName: 0,
    proBaseSKUId: 0,
    proFacilitySKUId: 0,
    proRoutingProcessName: 0,
    proRoutingProcessCode: 0,
    proRoutingProcessId: 0,
  },
}));

export const { get: GetGlobalVariables, set: SetGlobalVariables } = moduleVars;
export const { get: GetGlobalPOSVariables, set: SetGlobalPOSVariables } = posVars;
export const { get: GetGlobalB2BVariables, set: SetGlobalB2BVariables } = b2bVars;
export const { get: GetGlobalFieldSalesVariables, set: SetGlobalFieldSalesVariables } = fieldSalesVars;
export const { get: GetGlobalPROVariables, set: SetGlobalPROVariables } = productionVars;

// In a render, use these instead of the getters: `usePOSVariables((pos) => pos.POSCustomerData)`.
export const useModuleVariables = <Selected>(select: (fields: ModuleVars) => Selected) => useVars(moduleVars, select);
export const usePOSVariables = <Selected>(select: (fields: POSVars) => Selected) => useVars(posVars, select);
export const useB2BVariables = <Selected>(select: (fields: B2BVars) => Selected) => useVars(b2bVars, select);
export const usePROVariables = <Selected>(select: (fields: ProductionVars) => Selected) =>
  useVars(productionVars, select);

export function SetGlobalPROOrderData(patch: Partial<ProOrderData>) {
  productionVars.assign({ proOrderData: { ...GetGlobalPROVariables().proOrderData, ...patch } });
  return true;
}

/** Empties the cart of the point of sale. */
export function clearGlobalPOSCartF() {
  SetGlobalPOSVariables({ POSCartItemsData: [] });
}

/** Every module starts afresh after a sign-out. The session record stays, for the launch that follows. */
export function ResetAllGlobalVariables() {
  for (const vars of [moduleVars, posVars, b2bVars, fieldSalesVars, productionVars]) {
    vars.reset();
  }
  return true;
}
