import { post } from '@/core/backend/legacy/requests';
import type { APICallResult } from '@/core/backend/result';
import { EnumTypes, QOVStringConsts, StatusStringConsts } from '@/core/constants/enums';
import { pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import { DATE_RANGE, periodDates } from '@/core/values/periods';
import type { Tone } from '@/core/widgets/Badge';
import type { ComparedPeriod } from '../periods';
import { amountText } from '../sales/sales';

/** A figure of the period, beside the same of the one before. */
export type Insight = {
  heading: string;
  caption: string;
  /** What it counts: a number of `INSIGHTS_TYPE`. */
  type: number;
  /** The currency of sales. */
  unit: string;
  present_value: number;
  previous_value: number;
};

const { INSIGHTS_TYPE } = EnumTypes;

type Chart = {
  screen: Extract<keyof Screens, `BPMInsightsCharts${string}`>;
  flag?: string;
  /** Whether people want the figure to rise; absent where a change is neither good nor bad. */
  rise?: 'good' | 'bad';
};

/** The charts behind each kind of insight. */
const charts: Readonly<Record<number, Chart>> = {
  [INSIGHTS_TYPE.Task]: { screen: 'BPMInsightsChartsTasks' },
  [INSIGHTS_TYPE.Support]: { screen: 'BPMInsightsChartsTickets', rise: 'bad' },
  [INSIGHTS_TYPE.Attendance]: { screen: 'BPMInsightsChartsUserLogin', rise: 'good' },
  [INSIGHTS_TYPE.LOS]: { screen: 'BPMInsightsChartsLOS', rise: 'bad' },
  [INSIGHTS_TYPE.Sales]: { screen: 'BPMInsightsChartsSales', rise: 'good' },
  [INSIGHTS_TYPE.OnlineSale]: { screen: 'BPMInsightsChartsOnlineSale', flag: 'onlineSales', rise: 'good' },
  [INSIGHTS_TYPE['Job Work']]: { screen: 'BPMInsightsChartsTickets', flag: 'jobWork' },
  [INSIGHTS_TYPE['Online Returns']]: { screen: 'BPMInsightsChartsOnlineSale', flag: 'onlineReturns', rise: 'bad' },
};

/** Where a tap on an insight leads; nowhere for a kind that the app doesn't know. */
export function chartsOf({ type }: Pick<Insight, 'type'>, { name }: Pick<ComparedPeriod, 'name'>) {
  const chart = charts[type];
  return (
    chart && {
      screen: chart.screen,
      params: { type, ...periodDates(name), dateRangeId: DATE_RANGE[name], ...(chart.flag && { flag: chart.flag }) },
    }
  );
}

/** The change against the period before, in whole per cent; none where that one had nothing to compare with. */
export function changeOf({ type, present_value, previous_value }: Insight): { text: string; tone: Tone } | undefined {
  const percent = Math.round(((present_value - previous_value) / previous_value) * 100);
  if (!Number.isFinite(percent)) return undefined;
  const { rise } = charts[type] ?? {};
  const isWanted = percent > 0 === (rise === 'good');
  return {
    text: `${percent > 0 ? '▲' : percent < 0 ? '▼' : '='} ${Math.abs(percent)} %`,
    tone: !rise || percent === 0 ? 'neutral' : isWanted ? 'good' : 'danger',
  };
}

export const valueText = ({ type, unit }: Pick<Insight, 'type' | 'unit'>, value: number) =>
  type === INSIGHTS_TYPE.Sales ? amountText(value, unit) : amountText(value, '');

/** Sales stand first, the others as the backend sends them. */
export function salesFirst(insights: readonly Insight[]) {
  const sales = insights.find(({ heading }) => heading === 'Sales');
  return sales ? [sales, ...insights.filter((insight) => insight !== sales)] : [...insights];
}

export async function askInsights({
  code,
  previousCode,
}: Pick<ComparedPeriod, 'code' | 'previousCode'>): Promise<APICallResult<{ data?: Insight[] }>> {
  const result = await post<{ data?: Insight[] }>('bring_mobile_brand_insights', {
    search_text: `${code},${previousCode}`,
  });
  return { ...result, StatusMessage: failureOf(result) };
}

const failureOf = ({ StatusId }: APICallResult) =>
  StatusId === StatusStringConsts.networkErrorStatusId
    ? `Response timeout/${StatusStringConsts.networkErrorMessage}`
    : 'Something went wrong !!';

/** Something that the company watches, with how many records it found. */
export type Alert = {
  name: string;
  total?: number | string;
  guid_id?: string;
  /** Stands for a report in place of an alert. */
  report?: Screens['BPMTopSellingStylesAndSales']['flag'];
};

export const askAlerts = (): Promise<APICallResult<{ Data?: Alert[] }>> =>
  post('voucher_list_data', {
    master_type: 2,
    voucher_type: QOVStringConsts.bpm_alerts,
    voucher_status: 1,
    ...pageKeys('general', { page: 1, search: '' }),
  });

/** Reports that a company wants to see before its alerts, by its code. */
const reports: Readonly<Record<string, readonly Alert[]>> = {
  kandrel: [
    { name: 'Last week sales', report: 'LWSales' },
    { name: 'Last week top 10 styles', report: 'LWStyles' },
    { name: 'Last month top 10 styles', report: 'LMStyles' },
  ],
};

/** The first three alerts stand out as boxes, the others follow in a strip. */
export function placeAlerts(alerts: readonly Alert[], companyCode: string) {
  const all = [...(reports[companyCode.toLowerCase()] ?? []), ...alerts];
  return { boxes: all.slice(0, 3), strip: all.slice(3) };
}
