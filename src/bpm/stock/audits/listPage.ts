/*
 * Describes the audit list to the backend: the shape of a row, and the request body made from a
 * page request and the chosen filters.
 */
import { QOVStringConsts } from '@/core/constants/enums';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { PeriodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';

export const auditRow = s.record({
  guid_id: s.text,
  name: s.text,
  number: s.text,
  created_date: s.text,
  // A missing status must not read as 0, which is "All".
  voucher_status: s.optional(s.number),
});
export type AuditListRow = s.Of<typeof auditRow>;

/**
 * A status of 0 stands for "All" here, so it must be passed on as a number and not dropped as
 * empty.
 */
type Criteria = PeriodDates & { companyCode: string; status: number };

export const listBody = (request: PageRequest, { companyCode, status, fromDate, toDate }: Criteria) => ({
  master_type: 2,
  voucher_type: QOVStringConsts.DynamicCycleCount,
  company_code: companyCode,
  ...pageKeys('general', request),
  voucher_status: status,
  start_date: fromDate,
  end_date: toDate,
});
