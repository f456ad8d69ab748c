/*
 * Turns a pair of period codes into the headline figures of the Insights tab. The request text is
 * split into a present and a previous code, `spanOf` makes a range of days from each, and each row
 * of `figures` applies its own measure to both ranges. Activity counts go through `totalOf`, while
 * till sales go through `sales`, which also cuts the last day by hours.
 */
import dayjs, { type ManipulateType } from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { here } from '../../server/http';
import type { BackendRequest, Operations } from '../../server/request';
import { dayStamp } from '../../server/time';
import { pastDays, salesOn, salesTotal } from '../home/salesData';
import { organisationOf } from '../organisation/data';
import { type Activity, missedSales, onlineReturns, onlineSales, signIns, tasks, tickets } from './activities';
import { total } from './payloads';

/**
 * Both ends are day stamps and both are included, so a span of one day has `from` equal to `to`.
 */
type Span = { from: string; to: string };

/**
 * A quarter is stepped in months, because dayjs has no quarter unit without a plugin.
 */
const units: Record<string, ManipulateType> = { DTD: 'day', WTD: 'week', MTD: 'month', QTD: 'month' };

/** From the start of the day, week, month or quarter until today; with "L" in front, as much of the one before. */
function spanOf(code: string): Span {
  // On 15 May, "QTD" starts on 1 April: the start of May, less 4 % 3 = 1 month, as months count
  // from 0. "LQTD" ends on 15 February and starts on 1 January.
  const isQuarter = code.endsWith('QTD');
  const unit = units[code.slice(-3)] ?? 'day';
  // Any code longer than three letters counts as the period before. dayjs clamps a day that the
  // shorter month lacks, so "LMTD" on 31 March ends on the last day of February.
  const end = code.length > 3 ? dayjs().subtract(isQuarter ? 3 : 1, unit) : dayjs();
  const start = end.startOf(unit).subtract(isQuarter ? end.month() % 3 : 0, unit);
  return { from: dayStamp(start), to: dayStamp(end) };
}

const { INSIGHTS_TYPE } = EnumTypes;

type Measure = (request: BackendRequest, span: Span) => number;

/** By whole days, as the charts count. */
const totalOf =
  (activitiesOf: (request: BackendRequest) => Activity[]): Measure =>
  (request, { from, to }) =>
    total(activitiesOf(request).filter(({ created }) => created >= from && created.slice(0, 10) <= to));

/** The figures of the Insights tab, over all stores. */
const figures: [heading: string, caption: string, type: number, measure: Measure][] = [
  ['Tasks', 'Given to the teams', INSIGHTS_TYPE.Task, totalOf(tasks)],
  ['Support', 'Maintenance tickets', INSIGHTS_TYPE.Support, totalOf((request) => tickets(request, 'ticket'))],
  ['Missed Sales', 'What customers did not find', INSIGHTS_TYPE.LOS, totalOf(missedSales)],
  ['Sales', 'At the cash desks of all stores', INSIGHTS_TYPE.Sales, sales],
  ['Job Work', 'Alterations taken in', INSIGHTS_TYPE['Job Work'], totalOf((request) => tickets(request, 'jobwork'))],
  ['Attendance', 'Logins to the app', INSIGHTS_TYPE.Attendance, totalOf(signIns)],
  ['Online Sales', 'Net, on all channels', INSIGHTS_TYPE.OnlineSale, totalOf(onlineSales)],
  ['Online Returns', 'Refunded, on all channels', INSIGHTS_TYPE['Online Returns'], totalOf(onlineReturns)],
];

export const summaryOperations: Operations = {
  bring_mobile_brand_insights(request) {
    // The text is a pair such as "MTD,LMTD". With only one code, `previous` is empty and `spanOf`
    // falls back to today.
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

/** Both periods are cut off at the current hour. */
function sales(request: BackendRequest, { from, to }: Span) {
  // For a span before today, the last day keeps only as many entries as the store has today: with
  // 5 today, the first 5. Earlier days stay whole, since `slice` with an undefined end keeps
  // everything. Without the cut, a part of today would be compared with a full day.
  const days = pastDays(from, to);
  const hours = organisationOf(request).stores.flatMap((store) => {
    const hoursToday = salesOn(request, store, dayStamp()).length;
    return days.flatMap((day) => salesOn(request, store, day).slice(0, day === to ? hoursToday : undefined));
  });
  return salesTotal(hours).sales;
}
