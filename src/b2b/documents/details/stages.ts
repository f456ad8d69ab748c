import { get, post } from '@/core/backend/requests';
import { envelope, listUnder } from '@/core/backend/responses';
import { dataOr } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import { pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { type DocumentKey, voucherListRow } from '@/wms/public';

const { VOUCHER_TYPE } = EnumTypes;

const stageQuantities = s.record({
  Order_quantity: s.number,
  Picked_quantity: s.number,
  Packed_quantity: s.number,
  Shipped_quantity: s.number,
  Return_quantity: s.number,
});

/** How much of an order has reached each stage of fulfilment. */
export type OrderStageQuantities = s.Of<typeof stageQuantities>;

export type TrackStage = { name: string; voucherType: number; field: keyof OrderStageQuantities };

export const stages: readonly TrackStage[] = [
  { name: 'SO', voucherType: VOUCHER_TYPE.voucher_sales_order, field: 'Order_quantity' },
  { name: 'Picked', voucherType: VOUCHER_TYPE.voucher_pick, field: 'Picked_quantity' },
  { name: 'Packed', voucherType: VOUCHER_TYPE.voucher_pack, field: 'Packed_quantity' },
  { name: 'Shipped', voucherType: VOUCHER_TYPE.voucher_shipment, field: 'Shipped_quantity' },
  { name: 'RTV', voucherType: VOUCHER_TYPE.voucher_rtv, field: 'Return_quantity' },
];

export const loadStageQuantities = (guid: string) =>
  get('GetCustomerPOQuantityByOrderId', guid, envelope(stageQuantities));

const referenceRow = s.record({
  reference_voucher_number: s.text,
  voucher_type: s.number,
  voucher_status: s.number,
  created_date: s.text,
  total_quantity: s.number,
  image_url: s.text,
});

/** A document that was made against an order. */
export type OrderReferenceRow = s.Of<typeof referenceRow>;

export const loadStageHistory = ({ guid, voucher_type }: DocumentKey, stage: TrackStage) =>
  post(
    'bring_customer_po_reference_data',
    { voucher_guid: guid, voucher_type, reference_type: stage.voucherType },
    listUnder('data', referenceRow),
  );

/** A history row has no guid, so its document is searched for by number, day and status. */
export async function findListRow(reference: OrderReferenceRow, opener: Screens['B2BVoucherDetails']) {
  const body = {
    ...pageKeys('general', { search: reference.reference_voucher_number, page: 1, size: 1 }),
    voucher_type: reference.voucher_type,
    master_type: opener.masterType,
    PType: opener.pType,
    payment: opener.payment,
    start_date: reference.created_date,
    end_date: reference.created_date,
    voucher_status: reference.voucher_status,
  };
  return dataOr(await post('voucher_list_data', body, listUnder('Data', voucherListRow)), [])[0];
}
