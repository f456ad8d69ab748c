import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import type { Destination } from '@/core/navigation/navigation';
import { amountText } from '@/core/values/numbers';
import { DATE_RANGE, type PeriodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';
import type { ComparedPeriod } from '../periods';

/** A figure of the period and the same figure of the previous one. */
export const insightRow = s.record({
  heading: s.text,
  caption: s.text,
  icon: s.text,
  /** A value of `INSIGHTS_TYPE`. */
  type: s.number,
  /** The currency of sales. */
  unit: s.text,
  present_value: s.number,
  previous_value: s.number,
});
export type InsightsSummaryRow = s.Of<typeof insightRow>;

export type DatedPeriod = ComparedPeriod & PeriodDates;

const { INSIGHTS_TYPE } = EnumTypes;

type Chart = Extract<Destination, { navigateTo: `BPMInsightsCharts${string}` }>;

/** The chart screen for each kind of insight. */
const charts: Readonly<Record<number, Chart>> = {
  [INSIGHTS_TYPE.Task]: { navigateTo: 'BPMInsightsChartsTasks' },
  [INSIGHTS_TYPE.Support]: { navigateTo: 'BPMInsightsChartsTickets' },
  [INSIGHTS_TYPE.Attendance]: { navigateTo: 'BPMInsightsChartsUserLogin' },
  [INSIGHTS_TYPE.LOS]: { navigateTo: 'BPMInsightsChartsLOS' },
  [INSIGHTS_TYPE.Sales]: { navigateTo: 'BPMInsightsChartsSales' },
  [INSIGHTS_TYPE.OnlineSale]: { navigateTo: 'BPMInsightsChartsOnlineSale', params: { flag: 'onlineSales' } },
  [INSIGHTS_TYPE['Job Work']]: { navigateTo: 'BPMInsightsChartsTickets', params: { flag: 'jobWork' } },
  [INSIGHTS_TYPE['Online Returns']]: { navigateTo: 'BPMInsightsChartsOnlineSale', params: { flag: 'onlineReturns' } },
};

/** The screen that an insight opens; undefined for an unknown type. */
export function chartsOf(
  { type }: Pick<InsightsSummaryRow, 'type'>,
  { name, fromDate, toDate }: Pick<DatedPeriod, 'name' | 'fromDate' | 'toDate'>,
) {
  const chart = charts[type];
  return chart && { ...chart, params: { type, fromDate, toDate, dateRangeId: DATE_RANGE[name], ...chart.params } };
}

/** Only sales show a currency; the other figures are grouped like them. */
export const valueText = (
  { type, unit }: Pick<InsightsSummaryRow, 'type' | 'unit'>,
  value: number,
  ownCurrency: string,
) => (type === INSIGHTS_TYPE.Sales ? amountText(value, unit) : amountText(value, ownCurrency, 'bare'));

/** Sales come first; the others keep the backend's order. */
export function salesFirst(insights: readonly InsightsSummaryRow[]) {
  const sales = insights.find(({ heading }) => heading === 'Sales');
  return sales ? [sales, ...insights.filter((insight) => insight !== sales)] : [...insights];
}

export type PeriodCodes = Pick<ComparedPeriod, 'code' | 'previousCode'>;

export const loadInsights = ({ code, previousCode }: PeriodCodes) =>
  post(
    'bring_mobile_brand_insights',
    { search_text: code && `${code},${previousCode}` },
    listUnder('data', insightRow),
  );

/** For the store's tab, which has texts of its own for a failure. */
export async function loadStoreInsights(codes: PeriodCodes) {
  const result = await loadInsights(codes);
  if (isSuccess(result)) return result;
  // An unreadable response is lost for no given reason.
  const isOffline = result.cause === 'lost' && result.reason !== '';
  return { ...result, StatusMessage: isOffline ? `Response timeout/${result.reason}` : 'Something went wrong !!' };
}
