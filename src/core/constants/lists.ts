/*
 * Turns maps from name to id into the lists of choices that the app offers. Lists built straight
 * from an `EnumTypes` map follow it, so an entry added there appears here too. Others are picked
 * by id, filtered by name or relabelled, and these depend on the exact ids and names they mention.
 */
import type { Choice } from '@/core/values/choice';
import { EnumTypes } from './enums';

/**
 * `{ Stores: 2 }` gives `{ id: 2, name: 'Stores' }`. The order is that in which the names are
 * written, so moving a line in a map moves the choice in its list.
 */
const listOf = (numbers: Readonly<Record<string, number>>): Choice[] =>
  Object.entries(numbers).map(([name, id]) => ({ id, name }));

/** The entries with these ids, in the order of the ids. */
const only = (list: readonly Choice[], ids: number[]) => ids.flatMap((id) => list.filter((entry) => entry.id === id));

/**
 * Used whole and as a reordered selection. An id in that selection without an entry here is left
 * out silently.
 */
const periods = listOf(EnumTypes.DATE_RANGE);

/**
 * The sales list removes "Tasks" and "Status" from this one by name, so renaming either here would
 * bring it back there. The remaining ids keep their gaps: 3 is followed by 5.
 */
const insightCategories = listOf({
  'Date Range': 1,
  Stores: 2,
  Users: 3,
  Tasks: 4,
  Regions: 5,
  States: 6,
  'Store Groups': 7,
  'User Groups': 8,
  Departments: 9,
  Status: 10,
});

/** The fixed lists behind pickers, filters and status labels. */
export const DataConstants = {
  GeneralDateRangeData: only(periods, [0, 1, 6, 11, 12, 2, 3, 8]),
  DateRangeData: periods,
  TaskStatusData: listOf(EnumTypes.TASK_STATUS),
  ProcessTypeData: listOf({
    All: 0,
    'Process CheckList': 1,
    'Process Audits': 2,
    'Visual Merchandising': 3,
    'Learning and Assessments': 4,
    // The backend's name ends with a blank.
    'Communication and Engagement ': 5,
    'Process Workflow Tracker': 6,
    'Feedback-Surveys': 7,
    'HR Processes': 8,
    'Marketing Processes': 9,
    'KPI Tracker': 10,
  }),
  TicketStatusData: listOf(EnumTypes.TICKET_STATUS),
  BinOrderStatusData: listOf(EnumTypes.BIN_ORDER_STATUS),
  BackStoreSRStatusData: listOf(EnumTypes.BACK_STORE_SR_STATUS),
  FieldVisitStatusData: listOf({ pending: 1, started: 2, signed_in: 3, signed_out: 4, ended: 5, completed: 6 }),
  InsightsFilterLeftData: insightCategories,
  SalesInsightsFilterLeftData: insightCategories.filter(({ name }) => name !== 'Tasks' && name !== 'Status'),
  GeneralFilterLeftData: listOf({ 'Date Range': 1, Status: 2 }),
  TaskListFilterLeftData: listOf({ 'Date Range': 1, Status: 2, Process: 3 }),
  VoucherStatusData: listOf(EnumTypes.VOUCHER_STATUS_TYPE).map((status) =>
    status.id === EnumTypes.VOUCHER_STATUS_TYPE.SendForApproval ? { ...status, name: 'Pending Approval' } : status,
  ),
  StockAuditStatusData: listOf(EnumTypes.STOCK_AUDIT_STATUS),
  returnPaymentOptionsData: listOf(EnumTypes.RETURN_PAYMENT_OPTIONS_TYPE),
  visitPurposeData: listOf({
    Order: 1,
    Payments: 2,
    'Visual Merchandising': 3,
    'After Sales service': 4,
    Others: 5,
  }),
} as const satisfies Record<string, readonly Choice[]>;
