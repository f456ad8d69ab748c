import { emptyCustomer } from '@/bpm/records/public';
import { productDetails } from '../product';
import { choose, foundSelection } from '../variants';
import { productMissedSaleBody, requestedQuantity, stockRequestBody } from './bodies';

const expectBody = (body: object, expected: object) => expect(JSON.stringify(body)).toBe(JSON.stringify(expected));

test('a missed sale has the e-mail before the age, and no rating', () => {
  const attributes = [{ attribute_id: 12, attribute_value: 'Red', attribute_name: 'Color' }];
  const sale = { customer: { ...emptyCustomer, name: 'Mira' }, comments: '', formId: 3, attributes, price: 1999.5 };
  expectBody(productMissedSaleBody(sale, { StoreCode: 'S1', StoreGuid: 'own' }), {
    customer_name: 'Mira',
    mobile_number: '',
    email_id: '',
    the_age: 0,
    the_gender: 0,
    the_comments: '',
    store_code: 'S1',
    facility_guid: 'own',
    reason_for_los_guid: '',
    los_dynamic_form_id: 3,
    los_dynamic_form_attributes: attributes,
    los_price: 1999.5,
  });
});

test('of 5 available, only a number above 0 and up to 5 can be requested', () => {
  expect(['5', '1.5'].map((typed) => requestedQuantity(typed, 5))).toEqual([5, 1.5]);
  expect(['0', '-1', '6', '', ' ', '2x', '1,5'].filter((typed) => requestedQuantity(typed, 5) !== undefined)).toEqual(
    [],
  );
});

test("a stock request has its variant's own size and colour, not the chosen ones", () => {
  const child = { productid: 1, the_sku: 'A-M', the_ean: '890' };
  const product = productDetails({
    row_id: 1,
    available_variants: [
      { ...child, name: 'SIZE', value: 'M' },
      { ...child, name: 'Fit', value: 'Slim' },
    ],
  });
  const { variant } = choose(product.available_variants, foundSelection(product), { name: 'SIZE', value: 'L' });
  if (!variant) throw new Error('No variant is selected');
  expectBody(stockRequestBody({ variant }, { quantity: 2, comment: 'Urgent', storeId: 7 }), {
    req_comment: 'Urgent',
    facility_row_id: 7,
    barcode: '890',
    sku: 'A-M',
    ean: '890',
    size: 'M',
    color: '',
    quantity: 2,
    image_url: '',
  });
});
