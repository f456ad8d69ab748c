import { post } from '@/core/backend/legacy/requests';
import { useRequest } from '@/core/backend/legacy/useRequest';
import type { APICallResult } from '@/core/backend/result';
import type { ColumnChartPayload } from '@/core/charts/charts';
import { currentUser } from '@/core/session/session';
import { GetRoundOffValue } from '@/core/values/numbers';
import { percentOf } from '@/core/values/percentOf';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import type { HomePeriod } from '../periods';

export type SalesAnswer = {
  target?: number | string;
  sales?: number | string;
  /** How many stores the figures cover. */
  stores?: number;
  currency?: string;
  /** In per cent. */
  conversion_rate?: number | string;
};

/** The figures of the gauge. The percentage is that of the rounded amounts, which the user can check. */
export function salesFigures({ sales, target, stores, currency, conversion_rate }: SalesAnswer, ownCurrency: string) {
  const figures = { sales: GetRoundOffValue(sales, 0), target: GetRoundOffValue(target, 0) };
  return {
    ...figures,
    percent: GetRoundOffValue(percentOf(figures.sales, figures.target)),
    stores: stores ?? 0,
    currency: currency || ownCurrency,
    conversionRate: conversion_rate ?? '',
  };
}

/** Wider for amounts of more than ten digits. */
export const gaugeSize = (sales: number) => 200 + 20 * Math.max(0, String(sales).length - 10);

/** "84120" as people write it: lakhs and crores in rupees, thousands elsewhere. */
export const amountText = (amount: number, currency: string) =>
  `${currency} ${amount.toLocaleString(currency === '₹' ? 'en-IN' : 'en-US')}`.trim();

type ChartAsk = { company: string; days: PeriodDates };
type SalesAsk = ChartAsk & { code: string };

const askSummary = ({ code, company }: SalesAsk): Promise<APICallResult<SalesAnswer>> =>
  post('bring_sales_vs_target_info_by_date_type', { search_text: code, group_name: company });

const askHourly = ({ company, days }: ChartAsk): Promise<APICallResult<ColumnChartPayload>> =>
  post('bring_sales_for_target_hourly_chart', {
    user_group_ids: '',
    store_group_ids: '',
    storetypes_ids: '',
    state_ids: '',
    tasks_ids: '',
    tab_name: '',
    // The backend's spelling.
    dasboard_name: '',
    group_name: company,
    start_date: days.fromDate,
    end_date: days.toDate,
  });

const askDaily = ({ company, days }: ChartAsk): Promise<APICallResult<ColumnChartPayload>> =>
  post('bring_sales_vs_target_bar_chart', { start_date: days.fromDate, end_date: days.toDate, group_name: company });

/** Sales against target for `SalesPerformance`, three answers side by side. The hours are always today's. */
export function useSales() {
  const summary = useRequest(askSummary, { keptAs: 'sales' });
  const hourly = useRequest(askHourly);
  const daily = useRequest(askDaily);

  function load(period: HomePeriod) {
    summary.load(summaryAsk(period));
    hourly.load(chartAsk('Today'));
    daily.load(chartAsk(period.name));
  }
  /** The gauge as the last session knew it, until the new figures come. */
  const recall = (period: HomePeriod) => summary.recall(summaryAsk(period));

  return { summary, hourly, daily, load, recall };
}

function summaryAsk({ name, code }: HomePeriod): SalesAsk {
  // The days tell yesterday's "Today" from today's.
  return { code, company: currentUser().CompanyCode, days: periodDates(name) };
}

function chartAsk(period: HomePeriod['name']): ChartAsk {
  return { company: currentUser().CompanyCode, days: periodDates(period) };
}

export type Sales = ReturnType<typeof useSales>;
