import { SetGlobalConstants } from '@/core/session/session';
import { type PickerContext, sources } from './picker';

const backend = jest.fn();

beforeAll(() => {
  SetGlobalConstants({ GlobalUrl: 'https://tenant.test/', DBName: 'tenant' });
  globalThis.fetch = backend;
});

type Flag = keyof typeof sources;

function load(flag: Flag, context: PickerContext, response: object = {}) {
  backend.mockResolvedValue(new Response(JSON.stringify({ api_status_id: 200, ...response })));
  return sources[flag](context).load({ search: ' r', page: 2, size: 20 });
}

const row = { number: 'PRO-1', common_name: 'Common', code: 'QC', name: 'Name', value: 'Value', id: 1, row_id: 2 };
const mapped = { orderGuid: 'g', voucherType: 31, process_id: 4, sku_id: 5, production_position_type: 3 };
const page = { type_id: 31, guid: 'g', page_number: 2, page_limit: 20 };

test.each<[Flag, PickerContext, operation: string, body: object | undefined, rowsKey: string, label: string]>([
  ['ProOrder', {}, 'sale_order_search_data', { search_text: ' r', reference_type: 31 }, 'data', 'PRO-1'],
  ['ProOrderItemSKU', { proOrderGuid: 0 }, 'bring_pro_order_items_drop_down', { guid: 0 }, 'items_data', 'Common'],
  ['ProOrderProcess', {}, 'bring_pro_order_process_drop_down', { guid: '' }, 'items_data', 'Common'],
  ['ProOrderQCProcess', {}, 'bring_pro_qc_processes', {}, 'list_model', 'QC(Name)'],
  ['ProOrderUser', {}, 'get_available_users/', undefined, 'list', 'Value'],
  [
    'ProOrderUserList',
    mapped,
    'bring_tailoring_order_user_list',
    { ...page, process_id: 4, sku_id: 5, production_position_type: 3 },
    'list_model',
    'Common',
  ],
  ['ProOrderMachineList', mapped, 'bring_tailoring_order_machine_list', page, 'list_model', 'Common'],
])('%s sends its request and labels its rows', async (flag, context, operation, body, rowsKey, label) => {
  expect(await load(flag, context, { [rowsKey]: [row] })).toMatchObject({ rows: [{ label, row }] });
  expect(backend).toHaveBeenLastCalledWith(
    `https://tenant.test/${operation}`,
    expect.objectContaining({ body: JSON.stringify(body) }),
  );
});

test('lists the rows that the opener passes', async () => {
  const rows = [{ status_message: 'Started', common_name: 'Pressing room' }];
  expect(await load('ProOrderSKUProcess', { proOrderItemSKUProcessData: rows })).toMatchObject({
    rows: [{ label: 'Started(Pressing room)' }],
  });
  expect(await load('ProOrderProcessSKU', { proOrderProcessSKUData: rows })).toMatchObject({
    rows: [{ label: 'Pressing room' }],
  });
});
