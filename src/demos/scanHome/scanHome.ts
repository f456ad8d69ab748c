import { loadVisualData } from '@/bpm/home/public';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import * as s from '@/core/values/shape';

/** Its hours differ from those of the dashboards' `getGreetingTimeF`. */
export function getGreetingTime(hour: number) {
  if (hour < 12) return 'Good Morning';
  return hour < 18 ? 'Good Afternoon' : 'Good Evening';
}

const headerCounts = s.record({ notification_count: s.optional(s.number), tasks_count: s.optional(s.number) });
export type HeaderCounts = s.Of<typeof headerCounts>;

/**
 * Requests the module's departments, the header's counts and the KPI cards, one after the other. Only the counts are
 * shown; a failure has none, and so empties the badges.
 */
export async function loadScanHome(moduleId: number, onCounts: (counts: HeaderCounts) => void) {
  const departments = {
    master_type: 2,
    voucher_type: QOVStringConsts.ModuleDepartments,
    department_id: moduleId,
    search_text: '',
  };
  await post('voucher_list_data', departments, envelope({}));
  const header = await loadVisualData(1);
  onCounts(headerCounts(header.Response));
  await loadVisualData(3);
}
