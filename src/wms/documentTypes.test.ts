import { offersInvoice, partyLines } from './documents/details/details';
import { voucherDocument } from './documents/header';
import { progressFieldOf } from './documentTypes';
import { documentTiles } from './home/tiles';
import { groupingOf } from './items/lineOperations';

test('the home has nine tiles, each on the pending documents of its type', () => {
  const types = {
    'Purchase Indent': 3,
    'Purchase Order': 1,
    'Sale Order': 7,
    Pick: 8,
    Pack: 9,
    Ship: 11,
    GRN: 2,
    Putaway: 6,
    'Stock Audit': 20,
  };
  expect(documentTiles.map(({ name, params }) => [name, params])).toEqual(
    Object.entries(types).map(([name, voucherType]) => [name, { voucherType, masterType: 1, statusId: 1 }]),
  );
});

test.each([
  [11, { voucher_reference_type: 9, is_ship_box: 1 }, 'pack_done_quantity', 'box'],
  [11, { voucher_reference_type: 9, is_ship_box: false }, 'pack_done_quantity', undefined],
  [11, { voucher_reference_type: 7, is_ship_box: true }, 'shipped_quantity', undefined],
  [2, { voucher_reference_type: 9, is_ship_box: true }, 'received_quantity', undefined],
  [8, {}, 'pick_done_quantity', 'location'],
  [15, {}, undefined, undefined],
])('type %d with %j counts %s, grouped by %s', (type, header, field, grouping) => {
  expect([progressFieldOf(type, header), groupingOf(type, header)]).toEqual([field, grouping]);
});

const allTypes = Array.from({ length: 32 }, (_, type) => type);

test('the invoice is offered by the loaded type, and for a sale order at once', () => {
  expect(allTypes.filter((type) => offersInvoice(type, { voucher_type: type }))).toEqual([
    1, 2, 5, 7, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 22, 31,
  ]);
  expect(allTypes.filter((type) => offersInvoice(type))).toEqual([7]);
});

test("the parties depend on the type and the distributor; the retailer is the list row's", () => {
  const request = (voucherType: number) => ({
    voucherType,
    masterType: 1,
    voucherDataFromList: { secondary_partner: 'Lotus' },
  });
  const header = { primary_partner_name: 'Kaveri', vendor_name: 'Deccan', primary_destination_warehouse_name: 'Pune' };

  expect(allTypes.filter((type) => partyLines(request(type)).length > 0)).toEqual([
    1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19,
  ]);
  expect(partyLines(request(7), { ...header, vendor_id: 4 })).toEqual([
    ['Distributor:', 'Deccan'],
    ['Retailer:', 'Lotus'],
    ['Ship To:', 'Pune'],
  ]);
  expect(partyLines(request(7), { ...header, vendor_id: null })).toEqual([
    ['Partner:', 'Kaveri'],
    ['Pick From:', undefined],
    ['Delivery To:', 'Pune'],
  ]);
});

test('a header keeps its nulls, its gaps and the form of its flags', () => {
  const kept = { brand_id: null, is_ship_box: 1, is_single_tax: false, shipping_charges: '12.5', credit_days: 30 };
  expect(voucherDocument({ ...kept, row_id: '7' })).toStrictEqual({ ...kept, row_id: 7 });
});
