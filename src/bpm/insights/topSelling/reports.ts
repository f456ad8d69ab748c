import { get } from '@/core/backend/requests';
import { asPage, listUnder, type PageOf } from '@/core/backend/responses';
import * as s from '@/core/values/shape';

// Figures are read as text, since they are shown exactly as the backend sends them.
const dailySalesRow = s.record({ transactionDate: s.text, netSales: s.text });
export type DailySalesRow = s.Of<typeof dailySalesRow>;

const topStyleRow = s.record({
  item_image: s.text,
  item_style_name: s.text,
  rank: s.text,
  item_color: s.text,
  current_stock: s.text,
  net_sales_qty: s.text,
  net_sales_amt: s.text,
});
export type TopStyleRow = s.Of<typeof topStyleRow>;

export type LoadReport<Row> = (storeGuid: string) => Promise<PageOf<Row>>;

export const loadDailySales: LoadReport<DailySalesRow> = (storeGuid) =>
  get('get_last_week_sales', storeGuid, listUnder('sales', dailySalesRow)).then(asPage);

const topStyles =
  (operation: string): LoadReport<TopStyleRow> =>
  (storeGuid) =>
    get(operation, storeGuid, listUnder('styles', topStyleRow)).then(asPage);

export const styleReports = {
  LWStyles: { title: 'Last Week Top Styles', load: topStyles('get_last_week_top_ten_styles') },
  LMStyles: { title: 'Last Month Top Styles', load: topStyles('get_top_ten_styles_last_month') },
};
