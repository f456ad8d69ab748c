/*
 * Compares five metrics between two periods whose codes arrive as one text, such as 'MTD,LMTD'.
 * spanOf turns each code into two timestamps, and each row of figures brings the measure that
 * counts or adds up what lies between them. Records are matched by timestamp, while sales are read
 * day by day and need their last day shortened.
 */
import dayjs, { type ManipulateType } from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { here } from '../../server/http';
import type { BackendRequest, Operations } from '../../server/request';
import { dayStamp, timeStamp } from '../../server/time';
import { storeOf } from '../organisation/data';
import { ofStore } from '../organisation/scope';
import { missedSalesOf } from '../records/missedSales';
import { tasksOf } from '../tasks/data';
import { ticketsOf } from '../tickets/data';
import { pastDays, salesOn, salesTotal } from './salesData';

type Span = { from: string; to: string };

/**
 * Quarters are worked out in months. The key is the last three letters of a code, so 'MTD' and
 * 'LMTD' share a unit.
 */
const units: Record<string, ManipulateType> = { DTD: 'day', WTD: 'week', MTD: 'month', QTD: 'month' };

/** From the start of the day, week, month or quarter until now; with "L" in front, as much of the one before. */
function spanOf(code: string): Span {
  const isQuarter = code.endsWith('QTD');
  const unit = units[code.slice(-3)] ?? 'day';
  // A fourth letter moves the end back by one unit, or by three months for a quarter.
  const end = code.length > 3 ? dayjs().subtract(isQuarter ? 3 : 1, unit) : dayjs();
  // Months count from 0, so the remainder by 3 is the number of months since the quarter began. On
  // 20 August, 7 % 3 = 1 gives 1 July; 'LQTD' then ends on 20 May, and 4 % 3 = 1 gives 1 April.
  const start = end.startOf(unit).subtract(isQuarter ? end.month() % 3 : 0, unit);
  return { from: timeStamp(start), to: timeStamp(end) };
}

const { INSIGHTS_TYPE } = EnumTypes;

/** The metrics compared for the user's store. */
const figures: [
  heading: string,
  caption: string,
  type: number,
  measure: (request: BackendRequest, span: Span) => number,
][] = [
  [
    'Tasks',
    'Given to the team',
    INSIGHTS_TYPE.Task,
    (request, span) => createdIn(request, tasksOf(request), span).length,
  ],
  ['Support', 'Maintenance tickets', INSIGHTS_TYPE.Support, (request, span) => tickets(request, 'ticket', span)],
  [
    'Missed Sales',
    'What customers did not find',
    INSIGHTS_TYPE.LOS,
    (request, { from, to }) =>
      missedSalesOf(request).filter(({ created_date }) => created_date >= from && created_date <= to).length,
  ],
  ['Sales', 'At the cash desks', INSIGHTS_TYPE.Sales, sales],
  ['Job Work', 'Alterations taken in', INSIGHTS_TYPE['Job Work'], (request, span) => tickets(request, 'jobwork', span)],
];

export const insightOperations: Operations = {
  bring_mobile_brand_insights(request) {
    // Without a second code, spanOf falls back to today so far.
    const [present = '', previous = ''] = request.text('search_text').split(',');
    if (!present) return { data: [] };
    return {
      data: figures.map(([heading, caption, type, measure]) => ({
        heading,
        caption,
        type,
        unit: '₹',
        icon: `${here}/files/insight.svg`,
        present_value: measure(request, spanOf(present)),
        previous_value: measure(request, spanOf(previous)),
      })),
    };
  },
};

/**
 * Timestamps are compared as text, so rows and span must share one sortable format.
 */
const createdIn = <Row extends { store: { row_id: number }; created: string }>(
  request: BackendRequest,
  rows: Row[],
  { from, to }: Span,
) => ofStore(request, rows).filter(({ created }) => created >= from && created <= to);

const tickets = (request: BackendRequest, view: string, span: Span) =>
  createdIn(request, ticketsOf(request), span).filter((ticket) => ticket.view === view).length;

/** Both periods are cut off at the current hour. */
function sales(request: BackendRequest, { from, to }: Span) {
  const store = storeOf(request, request.user);
  const hoursToday = salesOn(request, store, dayStamp()).length;
  const days = pastDays(from.slice(0, 10), to.slice(0, 10)).map((day) => salesOn(request, store, day));
  // Only the last day is cut, to as many hours as today has: with 5 it keeps the hours 10 to 14.
  // An undefined end makes slice keep the earlier days whole.
  return salesTotal(days.flatMap((hours, index) => hours.slice(0, index === days.length - 1 ? hoursToday : undefined)))
    .sales;
}
