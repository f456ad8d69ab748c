import { documentLine, isValidQuantity, quantityBody } from './lines';

test('only a whole number from 1 can be saved', () => {
  expect(['1', '12', '0', '', '2.5', '-3', '4x', ' 4', '1e3'].filter(isValidQuantity)).toEqual(['1', '12']);
});

test('only the boolean marks a bundle', () => {
  const marks = [true, 1, 'true', null].map((mark) => documentLine({ is_bundle_product: mark }).is_bundle_product);
  expect(marks).toEqual([true, false, false, false]);
});

test('a quantity goes out as text, with the header values as they came', () => {
  const header = {
    guid_id: 'g',
    row_id: 90,
    brand_id: 3,
    source_pincode: null,
    destination_pincode: '560001',
    primary_partner_id: 5,
    price_tax_type: 2,
    is_single_tax: 0,
    primary_origin_warehouse_id: 8,
    is_inventory_check: true,
  };
  expect(JSON.stringify(quantityBody(1, header, 71, '12'))).toBe(
    '{"voucher_type":1,"brand_id":3,"source_pincode":null,"partner_id":5,"tax_type":2,"destination_pincode":"560001",' +
      '"is_single_tax":0,"voucher_row_id":90,"origin_facility_id":8,"is_inventory_check":true,"guid":"g",' +
      '"search_text":"","is_item_level":false,"item_row_id":71,"quantity":"12"}',
  );
});
