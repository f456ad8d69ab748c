import type { UserData } from '@/core/session/user';
import { readNumber } from '@/core/values/numbers';
import { type Customer, customerValues } from './customer';

type NewMissedSale = {
  customer: Partial<Customer>;
  /** Screens that record a product's missed sale send none. */
  feedbackRate?: number;
  comments: string;
  reasonGuid?: string;
  formId: number;
  /** From `missedSaleValues` or `variantValues`. */
  attributes: readonly { attribute_id: number; attribute_value?: string | null }[];
  /** As typed, or a product's price. */
  price: string | number;
};

/** The body of `store_los_insert`. A missed sale always belongs to the user's own store. */
export const missedSaleBody = (sale: NewMissedSale, user: Pick<UserData, 'StoreCode' | 'StoreGuid'>) => ({
  ...customerValues(sale.customer),
  feedback_rate: sale.feedbackRate,
  the_comments: sale.comments,
  store_code: user.StoreCode,
  facility_guid: user.StoreGuid,
  reason_for_los_guid: sale.reasonGuid ?? '',
  los_dynamic_form_id: sale.formId,
  los_dynamic_form_attributes: sale.attributes,
  los_price: readNumber(String(sale.price)) || 0,
});
