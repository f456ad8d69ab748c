/** The customer of a missed sale, as typed. `gender` is 0 until chosen. */
export const emptyCustomer = { name: '', mobile: '', age: '', email: '', gender: 0 };
export type Customer = typeof emptyCustomer;

/** The customer's fields of an insert or an update. Undefined values stay out of the JSON. */
export const customerValues = ({ name, mobile, age, email, gender }: Partial<Customer>) => ({
  customer_name: name,
  mobile_number: mobile,
  the_age: age === undefined ? undefined : Number.parseInt(age, 10) || 0,
  email_id: email,
  the_gender: gender,
});
