/*
 * Finds what needs attention in sales, tasks, tickets and feedback, and presents it as alerts.
 * Each alert carries a find function that is run again on every request, so counts and items
 * follow the current data. The list and the item request read the same definitions, to which
 * insert_bpm_alerts adds.
 */
import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { byGuid, voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { dayStamp } from '../../server/time';
import { salesOn, salesTotal } from '../home/salesData';
import { organisationOf } from '../organisation/data';
import { ofStore } from '../organisation/scope';
import { feedbackOf } from '../records/feedback';
import { type TaskStatus, tasksOf } from '../tasks/data';
import { ticketsOf } from '../tickets/data';
import type { Ticket } from '../tickets/types';

/**
 * The common shape of what the rules find. Only the sales rule here sets `bills` and `amount`;
 * tasks and tickets supply a name and a picture.
 */
type Item = { name: string; picture?: string; bills?: number; amount?: number };
type Alert = { guid_id: string; name: string; code: string; isActive: boolean; find(request: BackendRequest): Item[] };

function storesBelowTarget(request: BackendRequest): Item[] {
  const yesterday = dayStamp(dayjs().subtract(1, 'day'));
  // flatMap lets one step filter and convert: an empty array drops the store. Sales of 900 against
  // a target of 1000 are listed with 900 as the amount, while sales equal to the target are not.
  return organisationOf(request).stores.flatMap((store) => {
    const { sales, target, bills } = salesTotal(salesOn(request, store, yesterday));
    return sales < target ? { name: store.name, bills, amount: sales } : [];
  });
}

/**
 * Takes the status first and returns the find function, so the table below can hold ready-made
 * rules. tickets does the same with a condition.
 */
const tasks = (wanted: TaskStatus) => (request: BackendRequest) =>
  ofStore(request, tasksOf(request))
    .filter(({ status }) => status === wanted)
    .map(({ process, user }) => ({ name: `${process.name}, ${user.name}`, picture: user.image }));

const tickets = (matches: (ticket: Ticket) => boolean) => (request: BackendRequest) =>
  ofStore(request, ticketsOf(request))
    .filter(matches)
    .map(({ number, title, user }) => ({ name: `${number} ${title}`, picture: user.image }));

/**
 * The first entry is the id by which an alert's items are requested and, in upper case, also its
 * code: `held-tickets` becomes `HELD-TICKETS`.
 */
const rules: [guid_id: string, name: string, find: Alert['find']][] = [
  ['expired-tasks', 'Expired tasks', tasks('Expired')],
  ['held-tickets', 'Tickets on hold', tickets(({ status }) => status === 'Onhold')],
  [
    'waiting-stationery',
    'Stationery requests that nobody approved',
    tickets(({ view, status }) => view === 'stationary' && status === 'Pending'),
  ],
  ['below-target', 'Stores that missed yesterday’s target', storesBelowTarget],
  ['rejected-tasks', 'Rejected tasks', tasks('Rejected')],
  ['poor-feedback', 'Customers who were not happy', (request) => feedbackOf(request).filter(({ rate }) => rate < 3)],
];

/** The company's alerts, each with the rule that finds its items. */
const definitionsOf = moduleData(0, () =>
  rules.map(([guid_id, name, find]): Alert => ({ guid_id, name, code: guid_id.toUpperCase(), isActive: true, find })),
);

/**
 * Runs the rule of every active alert just to count its items. Inactive alerts are left out before
 * that, so theirs don't run.
 */
export const alertList = voucherList((request) =>
  definitionsOf(request)
    .filter(({ isActive }) => isActive)
    .map(({ guid_id, name, code, find }) => ({
      guid_id,
      name,
      code,
      voucher_type: QOVStringConsts.bpm_alerts,
      total: find(request).length,
    })),
);

export const alertOperations: Operations = {
  get_alerts_items(request) {
    const alert = byGuid(definitionsOf(request), request.parameter) ?? refuse('There is no such alert');
    // Items without a bill count show 0, but a missing amount becomes null, which keeps it apart
    // from sales of 0.
    const item_data = alert.find(request).map(({ name, picture = '', bills = 0, amount = null }) => ({
      image_url: picture,
      data_name: name,
      data_quantity: bills,
      data_value: amount,
    }));
    return { item_data, total_count: item_data.length };
  },
  /** The form defines no rule, so a new alert has no items. */
  insert_bpm_alerts(request) {
    const definitions = definitionsOf(request);
    const name = request.text('alert_name') || refuse('The alert needs a name');
    const code = request.text('alert_code');
    // Inactive alerts count too, so their codes stay taken. The comparison is exact, including
    // case.
    if (definitions.some((alert) => alert.code === code)) refuse('Another alert has this code');
    // Only the boolean true makes the alert active; with any other value it is stored but doesn't
    // appear in alertList.
    definitions.push({ guid_id: randomUUID(), name, code, isActive: request.body.is_active === true, find: () => [] });
    return {};
  },
};
