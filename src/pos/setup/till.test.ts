import { ResetAllGlobalVariables } from '@/core/session/createVars';
import { SetGlobalConstants } from '@/core/session/session';
import { localStore } from '@/platform/storage/localStore';
import { GetGlobalPOSVariables } from '../variables';
import { chooseStore, chooseTerminal, holdStore, loadStores, loadTerminals, resumeTill } from './till';

const place = (row_id: number) => ({
  row_id,
  guid_id: `g${row_id}`,
  code: `C${row_id}`,
  name: '',
  email: '',
  phone: '',
});
const [first, second, terminal] = [place(1), place(2), place(11)];
const refusal = { api_status_id: 500 };
const settingsOf = (storeId: number) => ({ api_status_id: 200, customergroup_row_id: storeId });

let respond: (storeId: number) => object | Promise<object>;
let bodies: string[];

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  ResetAllGlobalVariables();
  await localStore.clear();
  respond = settingsOf;
  bodies = [];
  globalThis.fetch = async (address, request) => {
    if (request?.body) bodies.push(String(request.body));
    return new Response(JSON.stringify(await respond(Number(String(address).split('/').at(-1)))));
  };
});

function till() {
  const { POSStoreData, POSTerminalData, POSStoreSettings } = GetGlobalPOSVariables();
  return [POSStoreData.row_id, POSTerminalData.row_id, POSStoreSettings.customergroup_row_id];
}

async function relaunch() {
  ResetAllGlobalVariables();
  await resumeTill();
}

test.each([
  ['another store brings its settings', second, settingsOf, [2, undefined, 2]],
  ["another store never keeps the former one's settings", second, () => refusal, [2, undefined, undefined]],
  ['the same store keeps its settings when they fail to load', first, () => refusal, [1, undefined, 1]],
])('%s and drops the terminal, also after a relaunch', async (_name, store, response, expected) => {
  await chooseStore(first);
  await chooseTerminal(terminal);
  respond = response;
  await chooseStore(store);
  expect(till()).toEqual(expected);
  await relaunch();
  expect(till()).toEqual(expected);
});

test('late settings of a former store are dropped', async () => {
  let release = () => {};
  respond = (id) => (id === 1 ? new Promise((resolve) => (release = () => resolve(settingsOf(1)))) : settingsOf(id));
  const slow = chooseStore(first);
  await chooseStore(second);
  release();
  await slow;
  expect(till()).toEqual([2, undefined, 2]);
});

test('resuming retries missing settings, and keeps a store that is only in memory', async () => {
  await chooseStore(first);
  holdStore(second);
  await resumeTill();
  expect(till()).toEqual([2, undefined, 2]);
});

test('the list requests', async () => {
  const request = { page: 2, size: 20, search: 'a' };
  await loadStores(request);
  await loadTerminals(request);
  holdStore(first);
  await loadTerminals(request);
  expect(bodies).toEqual([
    '{"page_number":2,"page_limit":20,"search_text":"a","start_date":null,"end_date":null,"voucher_type":999,"master_type":0}',
    '{"voucher_type":0,"row_id":0,"search_text":"a"}',
    '{"voucher_type":0,"row_id":0,"guid":"g1","search_text":"a"}',
  ]);
});
