import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { VoucherListRequest } from '@/core/navigation/routeTypes';
import { SetGlobalVariables } from '@/core/session/variables';
import * as s from '@/core/values/shape';
import { GetGlobalB2BVariables } from '@/product/public';

const offer = s.record({ name: s.text, code: s.text });

/** Also refreshes the store screens' copy of the distributor variables. */
export function loadOffers(reference: VoucherListRequest, request: PageRequest, statusId: number | undefined) {
  const { voucherType, masterType, fromDate, toDate, PType, payment } = reference;
  Object.assign(GetGlobalB2BVariables(), { voucherType, masterType, fromDate, toDate, PType, payment });
  SetGlobalVariables(GetGlobalB2BVariables());

  const body = {
    voucher_status: statusId,
    start_date: fromDate,
    end_date: toDate,
    ...pageKeys('general', request),
    master_type: masterType,
    voucher_type: voucherType,
    PType,
    payment,
  };
  return post('voucher_list_data', body, pageOf(offer));
}
