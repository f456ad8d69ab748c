import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import { pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';

/** A condition that the company monitors, with the number of records that meet it. */
export const alertRow = s.record({
  name: s.text,
  code: s.text,
  total: s.text,
  guid_id: s.text,
  voucher_type: s.number,
});

/** An alert, or a report that is listed among the alerts. */
export type Alert = s.Of<typeof alertRow> & { report?: Screens['BPMTopSellingStylesAndSales']['flag'] };

export const loadAlerts = () =>
  post(
    'voucher_list_data',
    {
      master_type: 2,
      voucher_type: QOVStringConsts.bpm_alerts,
      voucher_status: 1,
      ...pageKeys('general', { page: 1, search: '' }),
    },
    listUnder('Data', alertRow),
  );

/** Reports that a company wants to see before its alerts, by its code. */
const reports: Readonly<Record<string, readonly Alert[]>> = {
  kandrel: [
    { ...alertRow({ name: 'Last week sales' }), report: 'LWSales' },
    { ...alertRow({ name: 'Last week top 10 styles' }), report: 'LWStyles' },
    { ...alertRow({ name: 'Last month top 10 styles' }), report: 'LMStyles' },
  ],
};

/** The first three alerts are shown as boxes, the others follow in a strip. */
export function placeAlerts(alerts: readonly Alert[], companyCode: string) {
  const all = [...(reports[companyCode.toLowerCase()] ?? []), ...alerts];
  return { boxes: all.slice(0, 3), strip: all.slice(3) };
}
