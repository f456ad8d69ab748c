import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { EnumTypes } from '@/core/constants/enums';
import { chosenIn, type FilterOpening, statusOf } from '@/core/filters/filters';
import { chipFilter } from '@/core/filters/listFilters';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { FilterData, VoucherListRequest } from '@/core/navigation/routeTypes';
import type * as s from '@/core/values/shape';
import { statusKey } from '../status';

/** The records of one voucher type, by period and status. `row` is their shape: visits are listed this way too. */
export function useVoucherList<Row extends s.Declaration>(params: VoucherListRequest, row: Row) {
  return useFilteredList(chipFilter('WMSVoucherListFilter', openingOf(params)), (request, filter) =>
    post('voucher_list_data', listBody(params, request, filter), pageOf(row)),
  );
}

export const openingOf = ({
  fromDate,
  toDate,
  statusId = EnumTypes.VOUCHER_STATUS_TYPE.Pending,
}: Partial<VoucherListRequest>): FilterOpening => ({
  fromDate,
  toDate,
  status: { id: statusId, name: statusKey(statusId) },
  categories: ['Date Range', 'From Facility', 'To Facility', 'Partner', 'Secondary Partner', 'Status'],
});

export function listBody(params: VoucherListRequest, request: PageRequest, filter: FilterData) {
  const idsIn = (category: string) =>
    chosenIn(filter, category)
      .map(({ id }) => id)
      .join(',');
  return {
    ...pageKeys('general', request),
    voucher_type: params.voucherType,
    master_type: params.masterType,
    PType: params.PType,
    payment: params.payment,
    voucher_status: statusOf(filter),
    start_date: filter.fromDate,
    end_date: filter.toDate,
    facility_tags_guids: idsIn('From Facility'),
    to_facility_guids: idsIn('To Facility'),
    partner_tags_guids: idsIn('Partner'),
    secondary_partners_guids: idsIn('Secondary Partner'),
  };
}
