import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { type ColumnChartPayload, columnChartPayload } from '@/core/charts/charts';
import type { ChartTree } from '@/core/charts/chartTree';
import { chartColors } from '@/core/theme';
import { periodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';

const fields = { Title: s.text, SubTitle: s.text, Categories: s.unknown, UnitsName: s.text, seriesdata: s.unknown };

export const noSales = columnChartPayload({});

/** The stores' sales against their targets in the previous calendar month. */
export async function loadSalesVsTarget() {
  const { fromDate, toDate } = periodDates('Last Month');
  const body = {
    PageNumber: 1,
    PageSize: 20,
    SearchText: '',
    SelectedStoreTypes: [],
    SelectedStoreGroups: [],
    SelectedRegions: [],
    SelectedStores: [],
    StartDate: fromDate,
    EndDate: toDate,
  };
  const result = await post('BringOverAllSalesVsTargetForASM', body, envelope(fields));
  return mapResult(result, ({ Title, SubTitle, Categories, UnitsName, seriesdata }) => {
    const sales = columnChartPayload({
      Title,
      Subtitle: SubTitle,
      X_Categories: Categories,
      Y_Axis_Title: UnitsName,
      Series: seriesdata,
    });
    return sales.X_Categories.length > 0 ? sales : noSales;
  });
}

/** In percent of the window, which fits eight categories. */
export const chartWidth = ({ X_Categories }: ColumnChartPayload) => Math.max(100, (X_Categories.length * 100) / 8);

/** The tooltip is HTML; the chart page escapes the names of categories and series. */
export const salesChart = (sales: ColumnChartPayload): ChartTree => ({
  chart: { type: 'column' },
  colors: chartColors.salesVsTarget,
  credits: { enabled: false },
  // A centred title or legend would be off the screen in a wide chart.
  title: { text: sales.Title, align: 'left' },
  subtitle: { text: sales.Subtitle, align: 'left' },
  legend: { align: 'left' },
  xAxis: { categories: sales.X_Categories, crosshair: true },
  yAxis: { min: 0, title: { text: sales.Y_Axis_Title } },
  tooltip: {
    shared: true,
    useHTML: true,
    // A swipe scrolls the chart instead.
    followTouchMove: false,
    headerFormat: '<span style="font-size:10px">{point.key}</span><table>',
    pointFormat: '<tr><td style="color:{series.color}">{series.name}: </td><td><b>{point.y}</b></td></tr>',
    footerFormat: '</table>',
  },
  plotOptions: { column: { pointPadding: 0.2, borderWidth: 0 } },
  series: sales.Series,
});
