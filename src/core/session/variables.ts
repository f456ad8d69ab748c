import { createModuleVars, useVars } from './createVars';

/** The selected module, and the shop's copy of its portal for the store's screens. */
type ModuleVars = {
  selectedModuleObject: { label: string; row_id?: number; module?: string };
  sidebarDynamicDashboard?: { name: string; row_id: number };
  CurrencySymbol: string;
  portalGuid?: string;
  StoreId?: number;
};

const moduleVars = createModuleVars<ModuleVars>(() => ({
  selectedModuleObject: { label: '', row_id: 0 },
  CurrencySymbol: '₹',
}));

export const { get: GetGlobalVariables, set: SetGlobalVariables } = moduleVars;

/** In a render, use this instead of the getter. */
export const useModuleVariables = <Selected>(select: (fields: ModuleVars) => Selected) => useVars(moduleVars, select);

/** The list and document state that the till's and the shop's variables have in common. */
export type DocumentVars = {
  PortalData: { portal_logo: string; decimal_rounding: number };
  StoreId: number;
  portalGuid: string;
  portalLogoUrl: string;
  masterType: number;
  PType: string;
  voucherType: number;
  voucherData: { row_id: number; guid_id: string; voucher_type: number };
  fromFacilityId: number;
  toFacilityId: number;
};

export const noDocument = (): DocumentVars => ({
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
