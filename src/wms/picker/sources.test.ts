import { SetGlobalConstants } from '@/core/session/session';
import { type PickerContext, sources } from './sources';

const backend = jest.fn();
const ids = { partnerId: 5, secondaryPartnerId: 6, pickFromId: 7, deliveryToId: 8, refType: 9 };

beforeAll(() => {
  SetGlobalConstants({ GlobalUrl: 'https://tenant.test/', DBName: 'tenant' });
  globalThis.fetch = backend;
});

type Key = keyof typeof sources;

function load(key: Key, context: PickerContext, response: object = {}) {
  backend.mockResolvedValue(new Response(JSON.stringify(response)));
  return sources[key]({ ...ids, ...context })?.load({ search: 'a', page: 2, size: 30 });
}

const page = { search_text: 'a', page_number: 2, page_limit: 30 };
const typed = (voucher_type: number, fields = {}) => ({ ...page, voucher_type, ...fields });
const parties = { partner_id: 5, secondary_partner_id: 6, from_facility_id: 7, to_facility_id: 8 };
const [own, customers] = ['b2b_voucher_get_facilities', 'b2b_voucher_get_customer_facilities'];

test.each<[Key, PickerContext, string, object?]>([
  [
    'Status',
    { voucherType: 1, currentStatusId: 2, voucherId: 3 },
    'BringStatusByCurrentStatusId',
    { voucher_type: 1, item_row_id: 2, voucher_row_id: 3 },
  ],
  ['Partner', {}, 'load_partners_by_group', typed(0)],
  ['Secondary Partner', { voucherType: 7 }, 'secondary_partners_list_by_primary_id', typed(7, { partner_id: 5 })],
  ['Pick From', { voucherType: 7 }, own, typed(7, { partner_id: 0 })],
  ['Pick From', { voucherType: 7, pickDeliveryType: 1 }, own, typed(7, { partner_id: 5 })],
  ['Pick From', { voucherType: 2 }, own, typed(2, { partner_id: 5 })],
  ['Pick From', { voucherType: 1, pickDeliveryType: 1 }, own, typed(1)],
  ['Delivery To', { voucherType: 2 }, own, typed(2)],
  ['Delivery To', { voucherType: 7, pickDeliveryType: 1 }, customers, typed(7, { partner_id: 5 })],
  ['RefList', { voucherType: 11 }, 'sale_order_search_data', typed(11, { reference_type: 9 })],
  ['Batch Margin', { voucherType: 7 }, 'availiable_facility_margins_list', typed(7, parties)],
  ['Charges', { voucherType: 7 }, 'BringMarginRuleDetailsByFacilities', typed(7, parties)],
  ['Preferred Logistics', { voucherType: 7 }, 'BringAvailableTransporters', page],
  ['Charge Rule', { voucherType: 11 }, 'BringChargesDefinitionByType', { voucher_type: 11, row_id: 1 }],
  ['Batch', { voucherType: 2 }, 'AvailableBatchMastersBySearchText', { search_text: 'a' }],
  ['Brand', {}, 'get_available_brands/', undefined],
  ['Transaction Type', {}, 'GetVoucherCurrentNumber/', undefined],
])('%s with %j requests %s', async (key, context, operation, body) => {
  await load(key, context);
  const [address, request] = backend.mock.lastCall;
  expect([address, request.body]).toEqual([`https://tenant.test/${operation}`, JSON.stringify(body)]);
});

const refusal = { api_status_id: 400, messages: ['No address', 'Add one'] };

test.each<[Key, object, string]>([
  ['Status', [], 'No data found !! / Something went wrong !!'],
  ['Status', refusal, 'No data found !! / Something went wrong !!'],
  ['Partner', refusal, 'Something went wrong !!'],
  ['Brand', refusal, 'Something went wrong !!'],
  ['Delivery To', refusal, 'No address'],
  ['Delivery To', { api_status_id: 200, Data: null, messages: ['None yet'] }, 'None yet'],
  ['Delivery To', { api_status_id: 400 }, 'Something went wrong !!'],
])('%s shows the response %j as "%s"', async (key, response, reason) => {
  expect(await load(key, {}, response)).toEqual({ failed: 'refused', reason });
});

test('a list without a search text or page number in its request is shown whole, as its only page', async () => {
  const brands = { api_status_id: 200, list: [{ row_id: 3, value: 'Orion' }], total_count: 9 };
  expect(await load('Brand', {}, brands)).toMatchObject({ rows: [{ id: '3', label: 'Orion' }], total: 1 });
  expect(await load('STO Type', {})).toMatchObject({ rows: [{ label: 'Direct' }, { label: 'Reverse' }], total: 2 });
});

test('the origin cannot be picked as the destination', async () => {
  const response = { api_status_id: 200, Data: [{ id: '7' }, { id: 8 }] };
  expect(await load('Delivery To', {}, response)).toMatchObject({
    rows: [{ refusal: 'Select other than pick from facility!!' }, { refusal: undefined }],
  });
});
