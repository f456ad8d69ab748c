/*
 * Answers the insights requests about money. Store figures are added up from the hourly sales of
 * each store and day, while online figures come from order activities that are grouped by channel
 * or day. One field of the request switches the online operations between sales and returns, and
 * the store ones read their days from the start and end dates.
 */
import dayjs from 'dayjs';
import { groupBy } from '../../../src/core/values/groupBy';
import { amountText } from '../../../src/core/values/numbers';
import { sumOf } from '../../server/amounts';
import { paged, searchedPage } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { pastDays, salesChart, salesOn, salesTotal } from '../home/salesData';
import { type Store, storeOf } from '../organisation/data';
import { type Activity, onlineReturns, onlineSales } from './activities';
import { byDay, byKind, columnChart, type Measure, pieChart, total } from './payloads';
import { inFilter, storesInFilter } from './scope';

const currency = '₹';

/**
 * Future days are left out, and the list is empty if the period has not begun.
 */
const daysOf = (request: BackendRequest) => pastDays(request.text('start_date'), request.text('end_date'));

/**
 * Visits each pair of store and day, so the work grows with both: 10 stores over 30 days take 300
 * calls of salesOn.
 */
const salesOf = (request: BackendRequest, stores: readonly Store[], days: readonly string[]) =>
  salesTotal(stores.flatMap((store) => days.flatMap((day) => salesOn(request, store, day))));

const block = (name: string, numbers: string) => ({ name, name_text: name, numbers });

const isReturns = (request: BackendRequest) => request.number('los_filter_type') === 1;
/**
 * Returned orders are part of the sales list as well, so the two choices overlap.
 */
const onlineIn = (request: BackendRequest) =>
  inFilter(request, isReturns(request) ? onlineReturns(request) : onlineSales(request));

const grossOf = (rows: readonly { gross: number }[]) => sumOf(rows, ({ gross }) => gross);
const net: Measure<Activity> = ['Net', total];
const gross: Measure<{ gross: number }> = ['Gross', grossOf];

/** The insights that add up money: the stores' sales, and online sales and returns. */
export const salesOperations: Operations = {
  bring_store_sales_and_target_data(request) {
    const { sales, target, bills, visitors } = salesOf(request, storesInFilter(request), daysOf(request));
    const data = [
      block('Sales', amountText(sales, currency)),
      block('Target', amountText(target, currency)),
      block('Invoices', amountText(bills, currency, 'bare')),
      block('Footfall', amountText(visitors, currency, 'bare')),
    ];
    // Each opening hour has a target above zero, so a total of 0 means that no store or no day was
    // selected, and the list is then empty.
    return { data: target ? data : [] };
  },
  bring_sales_vs_target_bar_chart(request) {
    // The dashboards send no filter, and get the user's own store.
    const stores = 'store_ids' in request.body ? storesInFilter(request) : [storeOf(request, request.user)];
    // One total per day over all chosen stores, which gives the chart one column a day.
    const totals = daysOf(request).map((day) => ({ day, ...salesOf(request, stores, [day]) }));
    // A single store is shown by its name, and otherwise the subtitle is a count such as '3
    // stores'.
    const subtitle = (stores.length === 1 && stores[0]?.name) || `${stores.length} stores`;
    return salesChart('Sales by day', subtitle, totals, ({ day }) => dayjs(day).format('DD MMM'));
  },
  bring_store_sales_vs_target(request) {
    const stores = storesInFilter(request);
    // Reversing puts the newest day first. It changes the array in place, which is fine as daysOf
    // builds a new one per call.
    const rows = daysOf(request)
      .reverse()
      .flatMap((day) => stores.map((store) => ({ day, store })));
    // The rows are still bare pairs of day and store here, so sales are worked out just for the
    // pairs on the requested page.
    const page = searchedPage(request, rows, ({ store }) => [store.name, store.code]);
    const sales = page.Data.map(({ day, store }) => {
      const { sales, target, bills, visitors } = salesOf(request, [store], [day]);
      return {
        image_url: store.image_url,
        store_name: store.name,
        store_code: store.code,
        footfall: visitors,
        invoices: bills,
        sales_date: `${day}T00:00:00`,
        target,
        currency: null,
        sales,
      };
    });
    return { sales, total: page.total_count, currency };
  },

  bring_store_online_sales_data: (request) => ({
    data: byKind(onlineIn(request)).map(([channel, rows]) => block(channel, amountText(total(rows), currency))),
  }),
  bring_online_sales_bar_chart: (request) =>
    columnChart(`${isReturns(request) ? 'Returns' : 'Sales'} by day`, 'Amount', byDay(onlineIn(request)), [net]),
  bring_online_sales_pie_chart(request) {
    // Only this operation has returns as negative amounts.
    const sign = isReturns(request) ? -1 : 1;
    // The slices are ranked and measured with positive amounts, and the sign is applied
    // afterwards, so the order is the same for returns.
    const chart = pieChart('Net and gross by channel', byKind(onlineIn(request)), net, gross);
    return { ...chart, series: chart.series.map(({ name, y, z }) => ({ name, y: sign * y, z: sign * z })) };
  },
  bring_online_sales_report_data(request) {
    // Leaves one channel, which is why the first order of a group can supply the channel name for
    // all of it.
    const orders = onlineIn(request).filter(({ kind }) => kind === request.text('search_text'));
    // The key joins day and store code, so orders of one store on one day merge into a single row.
    // Newest days come first, and rows of the same day keep the order in which their groups were
    // formed.
    const rows = Object.values(groupBy(orders, ({ created, store }) => `${created.slice(0, 10)} ${store.code}`))
      .map((ofDay) => ({
        image_url: ofDay[0].store.image_url,
        channel_name: ofDay[0].kind,
        store_code: ofDay[0].store.code,
        target_date: `${ofDay[0].created.slice(0, 10)}T00:00:00`,
        total_gross: grossOf(ofDay),
        sales: total(ofDay),
      }))
      .sort((a, b) => b.target_date.localeCompare(a.target_date));
    // Paging comes last, so total counts the merged rows and not the orders.
    const { Data, total_count } = paged(request, rows);
    return { data: Data, total: total_count, currency };
  },
};
