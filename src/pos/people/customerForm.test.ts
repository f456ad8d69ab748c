import { type CustomerForm, errorsOf, newCustomer, openingForm } from './customerForm';

const valid = { ...openingForm(), name: 'Asha', mobile: '9000000001' };

test.each([
  ['9000 ', { name: '', mobile: '9000' }],
  ['Asha 2', { name: 'Asha 2', mobile: '' }],
  [undefined, { name: '', mobile: '' }],
])('the search text %p fills %p', (searchText, expected) => {
  expect(openingForm(searchText)).toMatchObject(expected);
});

test.each<[Partial<CustomerForm>, boolean, string[]]>([
  [{}, false, []],
  [{ name: ' ' }, false, ["Can't be empty"]],
  [{ mobile: '900000000' }, false, ['Must be 10 digit']],
  [{ mobile: '90000-0000' }, false, ['Must be 10 digit']],
  [{ email: 'asha@mail' }, false, ['Invalid email address']],
  [{}, true, ['Please rate us!!']],
  [{ rating: 4, comments: '' }, true, ["Can't be empty"]],
])('%j (feedback: %p) has the messages %j', (change, isFeedback, expected) => {
  expect(Object.values(errorsOf({ ...valid, ...change }, isFeedback)).filter(Boolean)).toEqual(expected);
});

test('the body has the store defaults only when the settings have loaded', () => {
  const form = { ...valid, gender: 2, ageGroup: 4, birthday: new Date(1968, 1, 3), referralCode: 'R', externalId: 'X' };
  const start =
    '{"the_customer_name":"Asha","customer_phone":"9000000001","customer_email":"","gender":2,"age_group":4,"dob":"03-02-1968","refferal_code":"R","external_id":"X","facility_row_id":7,"guid_id":"","user_row_id":3';
  const settings = { customergroup_row_id: 1, default_loyalty_points: null };
  expect(JSON.stringify(newCustomer(form, { storeId: 7, userId: 3, settings }))).toBe(
    `${start},"customer_group":1,"default_loyalty_points":null}`,
  );
  expect(JSON.stringify(newCustomer(form, { storeId: 7, userId: 3, settings: undefined }))).toBe(`${start}}`);
});
