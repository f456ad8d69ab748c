import { get, post } from '@/core/backend/requests';
import { asPage, envelope, listUnder, pageOf } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import type { PageRequest } from '@/core/lists/usePagedList';
import { MultiResetAsyncField } from '@/core/session/stored';
import * as s from '@/core/values/shape';
import { tell, toast } from '@/platform/feedback';
import { storeSettings } from '../records';
import {
  GetGlobalPOSVariables,
  SetAsyncPOSStoreData,
  SetAsyncPOSStoreSettings,
  SetAsyncPOSTerminalData,
  SetGlobalPOSVariables,
  SetPOSGlobalVarsPOSStoreData,
  SetPOSGlobalVarsPOSStoreSettings,
  SetPOSGlobalVarsPOSTerminalData,
} from '../variables';

/** Stores and terminals have the same fields, although a terminal rarely has the last two. */
const place = s.record({ row_id: s.number, guid_id: s.text, code: s.text, name: s.text, email: s.text, phone: s.text });
export type POSStoreRecord = s.Of<typeof place>;
export type POSTerminalRecord = s.Of<typeof place>;

export const heldStore = () => GetGlobalPOSVariables().POSStoreData;

/** Whether a sale can be booked to a till. Otherwise the cashier is told what to select. */
export function checkTill() {
  const isOpen = Boolean(heldStore().guid_id && GetGlobalPOSVariables().POSTerminalData.guid_id);
  if (!isOpen) void tell('Please, select Store and Terminal to proceed!');
  return isOpen;
}

const hasSettings = () => Object.keys(GetGlobalPOSVariables().POSStoreSettings).length > 0;

export function loadStores({ page, size, search }: PageRequest) {
  const paging = { page_number: page, page_limit: size, search_text: search };
  const body = { ...paging, start_date: null, end_date: null, voucher_type: 999, master_type: 0 };
  return post('store_list_data', body, pageOf(place));
}

/** All terminals of the selected store, in one response. */
export function loadTerminals({ search }: PageRequest) {
  const body = { voucher_type: 0, row_id: 0, guid: heldStore().guid_id, search_text: search };
  return post('terminal_list_data', body, listUnder('Data', place)).then(asPage);
}

/** Also puts them into `POSStoreSettings`, unless another store was selected meanwhile. */
export async function loadStoreSettings() {
  const storeId = heldStore().row_id;
  const result = await get('get_pos_settings_for_facility', storeId ?? 0, envelope(storeSettings));
  if (isSuccess(result) && storeId === heldStore().row_id) SetGlobalPOSVariables({ POSStoreSettings: result.Response });
  return result;
}

/** Selects a store in memory only. The terminal always goes; the settings stay if it is the same store. */
export function holdStore(store: POSStoreRecord) {
  const isSame = store.row_id === heldStore().row_id;
  SetGlobalPOSVariables({ POSStoreData: store, POSTerminalData: {}, ...(!isSame && { POSStoreSettings: {} }) });
}

export function holdTerminal(terminal: POSTerminalRecord) {
  SetGlobalPOSVariables({ POSTerminalData: terminal });
}

/** Selects a store, also for the next launch, and fetches its settings. */
export async function chooseStore(store: POSStoreRecord) {
  holdStore(store);
  const settings = loadStoreSettings();
  await MultiResetAsyncField(hasSettings() ? ['POSTerminalData'] : ['POSTerminalData', 'POSStoreSettings']);
  await SetAsyncPOSStoreData();
  const result = await settings;
  if (store.row_id !== heldStore().row_id) return;
  if (isSuccess(result)) await SetAsyncPOSStoreSettings();
  else if (!hasSettings()) toast("The store's payment settings couldn't be loaded.");
}

/** Selects a terminal, also for the next launch. */
export async function chooseTerminal(terminal: POSTerminalRecord) {
  holdTerminal(terminal);
  await SetAsyncPOSTerminalData();
}

/** Restores the stored till after a launch, and retries missing settings, without which no tender is offered. */
export async function resumeTill() {
  if (!heldStore().guid_id) {
    await Promise.all([
      SetPOSGlobalVarsPOSStoreSettings(),
      SetPOSGlobalVarsPOSStoreData(),
      SetPOSGlobalVarsPOSTerminalData(),
    ]);
  }
  if (heldStore().guid_id && !hasSettings()) await loadStoreSettings();
}
