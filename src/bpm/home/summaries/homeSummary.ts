import { POSTAPICALL_string, post } from '@/core/backend/requests';
import { anyRecord, envelope } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import type { Destination } from '@/core/navigation/navigation';
import { percentOf } from '@/core/values/percentOf';
import * as s from '@/core/values/shape';

/** How many of the user's tasks, tickets or visits have a status. */
const statusBox = s.record({
  type: s.number,
  name: s.text,
  count: s.number,
  status_id: s.number,
  icon_family: s.text,
  icon_name: s.text,
  guid_id: s.text,
});
export type StatusBoxRow = s.Of<typeof statusBox>;

const homeSummary = s.record({
  data: s.list(statusBox),
  /** Month to date, in lakhs, as is the target. */
  sales: s.number,
  target: s.number,
  notifications_count: s.number,
});
export type BpmHomeSummary = s.Of<typeof homeSummary>;

export const loadHomeSummary = () => post('bring_mobile_bpm_home', { row_id: 0 }, envelope(homeSummary));

const kpiCard = s.record({
  Measurement_title: s.text,
  measurement_value: s.number,
  measurement_subvalue: s.number,
  measurement_subtitle: s.text,
});
export type KpiCard = s.Of<typeof kpiCard>;

/** Page 1 returns the header's counts, page 3 the KPI cards. */
export const loadVisualData = (page: number) =>
  POSTAPICALL_string('bring_mobile_visual_data_Info', JSON.stringify({ mobile_page_type: page, mobile_kpi_type: 1 }));

/** The backend expects the request for the header's page (1) before that for the cards (3). */
export async function loadKpiCards() {
  await loadVisualData(1);
  return loadVisualData(3).then(anyRecord({ data: s.list(kpiCard) }));
}

export const performanceText = ({ sales, target }: Pick<BpmHomeSummary, 'sales' | 'target'>) =>
  `Sales: ${sales}L\nTarget: ${target}L\nAchieved: ${percentOf(sales, target)}%`;

const { Task, Ticket, Visit } = QOVStringConsts;

/** The list that a box counts; the calendar takes its values wrapped. */
export function listOfBox({ type, name, status_id: statusId }: StatusBoxRow): Destination | undefined {
  switch (type) {
    case Task:
      return { navigateTo: 'BPMTasksCalendar', params: { params: { title: name, flag: 'UserTasks', statusId } } };
    case Ticket:
      return { navigateTo: 'BPMTicketList', params: { statusId, ticketViewType: 'ticket' } };
    case Visit:
      return { navigateTo: 'BPMVisitList', params: { statusId } };
    default:
      return undefined;
  }
}
