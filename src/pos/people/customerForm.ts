import { emailError, mobileError } from '@/core/values/contact';
import { readDate } from '@/core/values/dates';
import { CheckForValidation } from '@/core/values/validation';
import type { POSStoreSettings } from '../records';

/** `ageGroup`, `gender` and `rating` are 0 until chosen. */
export type CustomerForm = {
  name: string;
  mobile: string;
  email: string;
  ageGroup: number;
  birthday?: Date;
  gender: number;
  externalId: string;
  referralCode: string;
  rating: number;
  /** Undefined until edited, and only then checked. */
  comments?: string;
};

/** The backend has no group between 45 and 55. */
export const ageGroups = ['Please Select', '15-25', '26-35', '36-45', '>55'].map((name, id) => ({ id, name }));

export const birthdayFormat = 'DD-MM-YYYY';

/** What the cashier searched for in vain is the mobile number if it is numeric, and else the name. */
export function openingForm(searchText = ''): CustomerForm {
  const text = searchText.trim();
  const [name, mobile] = CheckForValidation('NumberString', text) ? ['', text] : [text, ''];
  return { name, mobile, email: '', ageGroup: 0, gender: 0, externalId: '', referralCode: '', rating: 0 };
}

/** The message of each checked field; '' for one that passes. Any message blocks the submit. */
export const errorsOf = ({ name, mobile, email, rating, comments }: CustomerForm, isFeedback: boolean) => ({
  name: name.trim() ? '' : "Can't be empty",
  mobile: mobileError(mobile),
  email: emailError(email),
  rating: isFeedback && !rating ? 'Please rate us!!' : '',
  comments: comments === '' ? "Can't be empty" : '',
});

type Context = { storeId: number | undefined; userId: number; settings: POSStoreSettings | undefined };

/** The body of `insert_pos_customer`, which has no field for the rating or the comments. */
export const newCustomer = (form: CustomerForm, { storeId, userId, settings }: Context) => ({
  the_customer_name: form.name,
  customer_phone: form.mobile,
  customer_email: form.email,
  gender: form.gender,
  age_group: form.ageGroup,
  dob: form.birthday ? readDate(form.birthday).format(birthdayFormat) : '',
  // The backend's spelling.
  refferal_code: form.referralCode,
  external_id: form.externalId,
  facility_row_id: storeId,
  guid_id: '',
  user_row_id: userId,
  customer_group: settings?.customergroup_row_id,
  default_loyalty_points: settings?.default_loyalty_points,
});
export type POSNewCustomer = ReturnType<typeof newCustomer>;
