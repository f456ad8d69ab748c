import type { Dayjs } from 'dayjs';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { columnChartPayload } from '@/core/charts/charts';
import { useUser } from '@/core/session/session';
import { GetRoundOffValue } from '@/core/values/numbers';
import { percentOf } from '@/core/values/percentOf';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';
import type { HomePeriod } from '../periods';
import { unfilteredRequest } from '../unfilteredRequest';

export const salesSummary = s.record({
  target: s.number,
  sales: s.number,
  /** How many stores the figures cover. */
  stores: s.number,
  currency: s.text,
  /** In per cent; shown as sent. */
  conversion_rate: s.text,
});
export type SalesSummary = s.Of<typeof salesSummary>;

/** The figures of the gauge. The percentage is that of the rounded amounts, which the user can check. */
export function salesFigures({ sales, target, stores, currency, conversion_rate }: SalesSummary, ownCurrency: string) {
  const figures = { sales: GetRoundOffValue(sales, 0), target: GetRoundOffValue(target, 0) };
  return {
    ...figures,
    percent: GetRoundOffValue(percentOf(figures.sales, figures.target)),
    stores,
    currency: currency || ownCurrency,
    conversionRate: conversion_rate,
  };
}

/** Wider for amounts of more than ten digits. */
export const gaugeSize = (sales: number) => 200 + 20 * Math.max(0, String(sales).length - 10);

type SalesQuery = { company: string; code: string; dates: PeriodDates; today: string };

const loadSummary = ({ code, company }: SalesQuery) =>
  post('bring_sales_vs_target_info_by_date_type', { search_text: code, group_name: company }, envelope(salesSummary));

const loadHourly = ({ company, today }: SalesQuery) =>
  post(
    'bring_sales_for_target_hourly_chart',
    unfilteredRequest({ fromDate: today, toDate: today }, company),
    envelope(columnChartPayload),
  );

const loadDaily = ({ company, dates }: Partial<SalesQuery> & Pick<SalesQuery, 'dates'>) =>
  post(
    'bring_sales_vs_target_bar_chart',
    { start_date: dates.fromDate, end_date: dates.toDate, group_name: company },
    envelope(columnChartPayload),
  );

export interface SalesOptions {
  period: HomePeriod;
  today: Dayjs;
  /** The figures load each time this turns true. */
  enabled: boolean;
  /** The point of sale requests the daily chart by its dates alone. */
  dailyNamesCompany?: boolean;
}

/** Sales against target, in three parallel requests. The hourly chart always covers today. */
export function useSales({ period, today, enabled, dailyNamesCompany = true }: SalesOptions) {
  const company = useUser().CompanyCode;
  const query = {
    company,
    code: period.code,
    dates: periodDates(period.name, today),
    today: today.format('YYYY-MM-DD'),
  };
  return {
    summary: useRequest(loadSummary, query, { enabled }),
    hourly: useRequest(loadHourly, query, { enabled }),
    daily: useRequest(loadDaily, dailyNamesCompany ? query : { dates: query.dates }, { enabled }),
  };
}
