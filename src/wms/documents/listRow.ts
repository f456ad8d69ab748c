import * as s from '@/core/values/shape';

export const voucherListRow = s.record({
  guid_id: s.text,
  row_id: s.number,
  number: s.text,
  voucher_type: s.number,
  voucher_status: s.number,
  voucher_reference_type: s.number,
  created_date: s.text,
  total_items: s.number,
  quantity: s.number,
  total: s.number,
  image_url: s.text,
  primary_partner: s.text,
  secondary_partner: s.text,
  from_facility: s.text,
  to_facility: s.text,
  created_by: s.text,
});

/** A row of a document list. */
export type VoucherListRow = s.Of<typeof voucherListRow>;

/** The route parameters with which a document travels between screens. */
export type VoucherRequest = {
  /** Its `guid_id` names the document. */
  voucherDataFromList?: Partial<VoucherListRow>;
  voucherType: number;
  masterType: number;
};
