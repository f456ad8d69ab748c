import { emptyCustomer } from './customer';
import { customerOf, detailRows, storeLOSRecord, updateBody } from './missedSale';
import { missedSaleBody } from './newMissedSale';

const store = { StoreCode: 'S1', StoreGuid: 's-1' };
const blank = { customer: emptyCustomer, feedbackRate: 0, comments: '', formId: 3, attributes: [], price: '' };

test("an untouched form is sent with empty values, for the user's store", () => {
  expect(JSON.stringify(missedSaleBody(blank, store))).toBe(
    '{"customer_name":"","mobile_number":"","the_age":0,"email_id":"","the_gender":0,"feedback_rate":0,' +
      '"the_comments":"","store_code":"S1","facility_guid":"s-1","reason_for_los_guid":"","los_dynamic_form_id":3,' +
      '"los_dynamic_form_attributes":[],"los_price":0}',
  );
});

test.each([
  ['30 years', 30, 30],
  ['12.5', 12, 12.5],
  ['about 9', 0, 0],
])('"%s" is sent as age %d and price %d', (typed, the_age, los_price) => {
  const body = missedSaleBody({ ...blank, customer: { age: typed }, price: typed }, store);
  expect(body).toMatchObject({ the_age, los_price });
});

const sale = storeLOSRecord({
  guid_id: 'g-1',
  customer_name: 'Dev',
  the_age: 0,
  the_gender: '2',
  the_comments: null,
  los_dynamic_form_id: 3,
  los_dynamic_form_attributes: [{ attribute_id: 9, attribute_name: 'Size', attribute_value: 32 }],
  los_price: 0,
});

test('empty, missing and zero values, and form values that are not text, show as NA', () => {
  expect(detailRows(sale, '₹').filter(([, value]) => value !== 'NA')).toEqual([
    ['Customer : ', 'Dev'],
    ['Gender : ', 'Female'],
  ]);
  expect(detailRows(sale, '₹').at(-1)).toEqual(['Size : ', 'NA']);
});

test('an update renames two fields, and leaves out what the record lacks unless it was typed', () => {
  expect(JSON.stringify(updateBody(sale, { ...customerOf(sale), email: 'dev@mail.test' }))).toBe(
    '{"customer_name":"Dev","the_age":0,"email_id":"dev@mail.test","the_gender":2,"guid_id":"g-1",' +
      '"the_comments":null,"dynamic_form_row_id":3,' +
      '"los_dynamic_form_attributes":[{"attribute_id":9,"attribute_name":"Size","attribute_value":32}],"los_amount":0}',
  );
});
