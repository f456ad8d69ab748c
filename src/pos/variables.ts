import { createModuleVars, useVars } from '@/core/session/createVars';
import { jsonLoader, saver } from '@/core/session/persistence';
import { type DocumentVars, noDocument } from '@/core/session/variables';
import * as s from '@/core/values/shape';
import type { BillLine, ReturnCartLine } from './lines';
import { type Person, type POSStoreSettings, person, storeSettings } from './records';

/** A store or terminal as the backend sent it. */
type Place = { row_id?: number; guid_id?: string; name?: string; code?: string; [field: string]: unknown };

/** What the till holds: its place, its people and its open bills. */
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
  POSStoreData: Place;
  POSStoreSettings: POSStoreSettings;
  POSTerminalData: Place;
  POSTerminalUserData: { the_user_name?: string };
};

const posVars = createModuleVars<POSVars>(() => ({
  ...noDocument(),
  itemData: { facility_sku_row_id: 0 },
  terminalId: 0,
  customerId: '',
  isChatPageClosed: true,
  carryData: { voucherNo: '', voucherId: 0, voucherGuid: '', fromFacilityId: 0, voucherAmount: 0 },
  sidebarDynamicDashboard: { name: 'B2B Customer', code: 'B2B Customer', row_id: 0 },
  POSCustomerData: person({}),
  POSSalesPersonData: person({}),
  POSCartItemsSKUBaseRowIdsArray: [],
  POSCartItemsData: [],
  POSReturnCartItemsData: [],
  POSStoreData: {},
  POSStoreSettings: {},
  POSTerminalData: {},
  POSTerminalUserData: {},
}));

export const { get: GetGlobalPOSVariables, set: SetGlobalPOSVariables } = posVars;

/** In a render, use this instead of the getter. */
export const usePOSVariables = <Selected>(select: (fields: POSVars) => Selected) => useVars(posVars, select);

/** Empties the cart. */
export function clearGlobalPOSCartF() {
  SetGlobalPOSVariables({ POSCartItemsData: [] });
}

// `SetPOSGlobalVars...` loads a selection from the device, `SetAsync...` saves it there.

/** The app's own selections; the till declares the fields that it reads. */
const place = s.record({});

export const SetPOSGlobalVarsPOSStoreSettings = jsonLoader('POSStoreSettings', storeSettings, (POSStoreSettings) =>
  SetGlobalPOSVariables({ POSStoreSettings }),
);
export const SetAsyncPOSStoreSettings = saver('POSStoreSettings', () => GetGlobalPOSVariables().POSStoreSettings);

export const SetPOSGlobalVarsPOSStoreData = jsonLoader('POSStoreData', place, (POSStoreData) =>
  SetGlobalPOSVariables({ POSStoreData }),
);
export const SetAsyncPOSStoreData = saver('POSStoreData', () => GetGlobalPOSVariables().POSStoreData);

export const SetPOSGlobalVarsPOSTerminalData = jsonLoader('POSTerminalData', place, (POSTerminalData) =>
  SetGlobalPOSVariables({ POSTerminalData }),
);
export const SetAsyncPOSTerminalData = saver('POSTerminalData', () => GetGlobalPOSVariables().POSTerminalData);
