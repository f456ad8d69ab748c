import { genders } from '@/core/forms/GenderRow';
import { amountText } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import type { DetailRow } from '@/core/widgets/DetailRows';
import { type Customer, customerValues } from './customer';

export const storeLOSRecord = s.roundTrip({
  guid_id: s.text,
  customer_guid: s.text,
  customer_name: s.text,
  mobile_number: s.text,
  the_age: s.number,
  email_id: s.text,
  the_gender: s.number,
  feedback_rate: s.number,
  the_comments: s.text,
  store_code: s.text,
  facility_guid: s.text,
  product_category_guid: s.text,
  reason_for_los_guid: s.text,
  /** The reason. */
  name: s.text,
  los_dynamic_form_id: s.number,
  los_dynamic_form_attributes: s.list(s.roundTrip({ attribute_name: s.text, attribute_value: s.unknown })),
  los_price: s.number,
});
export type StoreLOSRecord = s.Of<typeof storeLOSRecord>;

export const orNA = (value: string | number | null | undefined) => String(value || 'NA');

export const priceText = ({ los_price }: StoreLOSRecord, currency: string) =>
  orNA(los_price && amountText(los_price, currency, 'bare'));

export const detailRows = (sale: StoreLOSRecord, currency: string): DetailRow[] => [
  ['Store code : ', orNA(sale.store_code)],
  ['Price : ', priceText(sale, currency)],
  ['Reason : ', orNA(sale.name)],
  ['Customer : ', orNA(sale.customer_name)],
  ['Phone no. : ', orNA(sale.mobile_number)],
  ['Mail : ', orNA(sale.email_id)],
  ['Age : ', orNA(sale.the_age)],
  ['Gender : ', orNA(genders.find(({ id }) => id === sale.the_gender)?.name)],
  ['Comments : ', orNA(sale.the_comments)],
  ...(sale.los_dynamic_form_attributes ?? []).map(
    ({ attribute_name, attribute_value }): DetailRow => [
      `${attribute_name ?? ''} : `,
      orNA(typeof attribute_value === 'string' ? attribute_value : ''),
    ],
  ),
];

const editable = <Value>(value: Value | null | undefined, empty: Value) => (value === null ? empty : value);

/** The editable values. One that the record lacks stays undefined, and so out of the update, until it is typed. */
export const customerOf = (sale: StoreLOSRecord): Partial<Customer> => ({
  name: editable(sale.customer_name, ''),
  mobile: editable(sale.mobile_number, ''),
  age: editable(sale.the_age, 0)?.toString(),
  email: editable(sale.email_id, ''),
  gender: editable(sale.the_gender, 0),
});

/** The body of `store_los_update`, which has other names for the form id and the price. */
export const updateBody = (sale: StoreLOSRecord, customer: Partial<Customer>) => ({
  ...customerValues(customer),
  guid_id: sale.guid_id,
  customer_guid: sale.customer_guid,
  feedback_rate: sale.feedback_rate,
  the_comments: sale.the_comments,
  store_code: sale.store_code,
  facility_guid: sale.facility_guid,
  product_category_guid: sale.product_category_guid,
  reason_for_los_guid: sale.reason_for_los_guid,
  dynamic_form_row_id: sale.los_dynamic_form_id,
  los_dynamic_form_attributes: sale.los_dynamic_form_attributes,
  los_amount: sale.los_price,
});
