import * as s from '@/core/values/shape';

/** A customer or sales person of the point of sale. An `id` of 0 or less means that nobody is selected. */
export const person = s.record({ id: s.number, guid_id: s.text, name: s.text, code: s.text, PhoneNumber: s.text });
export type Person = s.Of<typeof person>;

/** A missing tender switch is off. The customer defaults go back to the backend with a new customer. */
export const storeSettings = s.roundTrip({
  is_cash_payment_required: s.boolean,
  is_card_payment_required: s.boolean,
  is_wallet_payment_required: s.boolean,
  customergroup_row_id: s.unknown,
  default_loyalty_points: s.unknown,
});
export type POSStoreSettings = s.Of<typeof storeSettings>;
