import type { BackendRequest } from './request';

/** The response of `GetStatusByVoucherType`, from an enum's entries. */
export const statusList = ({ voucherType }: BackendRequest, statuses: readonly [name: string, id: number][]) =>
  statuses
    .filter(([name]) => name !== 'All')
    .map(([status_name, status_id], index) => ({
      status_id,
      status_name,
      display_order: index + 1,
      voucher_type: voucherType,
    }));

/** The response of `BringStatusWithCountByVoucherType`, from an enum's entries and the rows to count. */
export const statusCounts = (statuses: readonly [name: string, id: number][], rows: readonly { status: string }[]) =>
  statuses
    .filter(([name]) => name !== 'All')
    .map(([name, status_id]) => ({
      status_id,
      status_name: name.replace(/^Stationary_/, '').replaceAll('_', ' '),
      count: rows.filter(({ status }) => status === name).length,
    }));
