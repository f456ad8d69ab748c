import type { ColumnChartPayload } from '@/core/charts';
import { GetRoundOffValue } from '@/core/numbers';
import { periodDates } from '@/core/periods';
import { type APICallResult, post } from '@/core/requests';
import { currentUser } from '@/core/session';
import { useAnswer } from '@/core/useAnswer';
import { percentOf } from '@/core/widgets/percentOf';
import type { HomePeriod } from './periods';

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

type Day = string;
type SalesAsk = { period: HomePeriod['name']; code: string; company: string };
type ChartAsk = { from: Day; to: Day; company: string };

const askSummary = ({ code, company }: SalesAsk): Promise<APICallResult<SalesAnswer>> =>
  post('bring_sales_vs_target_info_by_date_type', { search_text: code, group_name: company });

const askHourly = ({ from, to, company }: ChartAsk): Promise<APICallResult<ColumnChartPayload>> =>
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
    start_date: from,
    end_date: to,
  });

const askDaily = ({ from, to, company }: ChartAsk): Promise<APICallResult<ColumnChartPayload>> =>
  post('bring_sales_vs_target_bar_chart', { start_date: from, end_date: to, group_name: company });

/** Sales against target for `SalesPerformance`, three answers side by side. The hours are always today's. */
export function useSales() {
  const summary = useAnswer(askSummary);
  const hourly = useAnswer(askHourly);
  const daily = useAnswer(askDaily);

  function load({ name, code }: HomePeriod) {
    const { CompanyCode: company } = currentUser();
    const chart = (period: HomePeriod['name']) => {
      const { fromDate: from, toDate: to } = periodDates(period);
      return { from, to, company };
    };
    summary.load({ period: name, code, company });
    hourly.load(chart('Today'));
    daily.load(chart(name));
  }

  return { summary, hourly, daily, load };
}

export type Sales = ReturnType<typeof useSales>;
