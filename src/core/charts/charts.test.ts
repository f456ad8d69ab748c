/*
 * Feeds sample responses through the payload readers and chart builders and checks the option
 * trees that come out. The builder tests look at titles, axes, tooltips and series after the
 * template, the payload and the screen's look have been merged. The reader tests look at how nulls
 * and numbers sent as text are normalised before a builder sees them.
 */
import { columnChart, columnChartPayload, dualChart, dualChartPayload, pieChart, pieChartPayload } from './charts';
import { ChartStructures } from './chartTemplates';

/**
 * The column payload is written in the form its reader would return. The other two go through
 * their readers, which turn '4.5' into 4.5 and supply the fields left out here, such as the pie's
 * z title.
 */
const payloads = {
  column: {
    Title: 'Sales',
    Subtitle: 'By hour',
    X_Categories: ['9', '10'],
    Y_Axis_Title: 'Amount',
    ToolTipvalueSuffix: '{k}',
    Series: [{ name: 'Target', data: [1, 2] }],
  },
  dual: dualChartPayload({
    Title: 'Stores',
    Subtitle: '',
    xaxisCategories: { Data: ['North'] },
    yaxisCategories1: { Name: 'Missed', Data: ['4.5'] },
    yaxisCategories2: { Name: 'Share', Data: [12] },
  }),
  pie: pieChartPayload({
    title: 'Reasons',
    series_title: 'Share',
    tooltip_y_title: 'Count',
    series: [{ name: 'Size', y: 3, z: 1 }],
  }),
};

test('filling a chart leaves its template as it was', () => {
  // The text is taken before the builders run, so a write into any nested template object would
  // show as a difference.
  const before = JSON.stringify(ChartStructures);
  columnChart(payloads.column);
  dualChart(payloads.dual);
  pieChart(payloads.pie);
  expect(JSON.stringify(ChartStructures)).toBe(before);
});

test('columns', () => {
  // The suffix gets a leading blank to part it from the number, and its braces become character
  // references, 123 and 125, so that the library doesn't read `{k}` as a field.
  expect(columnChart(payloads.column, { chart: { backgroundColor: 'navy' } }).config).toMatchObject({
    chart: { type: 'column', backgroundColor: 'navy' },
    title: { text: 'Sales', style: { fontSize: '18px' } },
    xAxis: { categories: ['9', '10'], title: { text: null } },
    yAxis: { title: { text: 'Amount', align: 'high' } },
    tooltip: { valueSuffix: ' &#123;k&#125;' },
    series: payloads.column.Series,
  });
});

test('each axis is titled after the series plotted against it', () => {
  // The column series has `yAxis: 1`, the second axis, so its name "Missed" belongs there. The
  // line names no axis and falls to the first one.
  expect(dualChart(payloads.dual).config).toMatchObject({
    xAxis: [{ categories: ['North'], crosshair: true }],
    yAxis: [{ title: { text: 'Share' } }, { title: { text: 'Missed' }, opposite: true }],
    series: [
      { name: 'Missed', type: 'column', yAxis: 1, data: [4.5] },
      { name: 'Share', type: 'spline', data: [12] },
    ],
  });
});

test('a pie shows the values that its response has titles for', () => {
  const format = (payload: typeof payloads.pie) => JSON.stringify(pieChart(payload).config.tooltip);
  // The closing quote is the end of the JSON string, which proves that no z line follows the y
  // line.
  expect(format(payloads.pie)).toContain('Count: <b>{point.y}</b><br/>"');
  expect(format({ ...payloads.pie, tooltip_z_title: 'Weight' })).toContain('Weight: <b>{point.z}</b>');
});

test.each([
  [4, 10],
  [null, '70%'],
])('a pie whose radius is %s has the minimum size %s', (z, minPointSize) => {
  // A radius of 4 is above zero, so the template's minimum of 10 stays. Without any positive
  // radius the builder sets 70% instead.
  expect(pieChart(pieChartPayload({ series: [{ y: 3, z }] })).config.series).toMatchObject([{ minPointSize }]);
});

test('a look reaches both axes of a dual chart and keeps their titles', () => {
  // The look gives one tree where the filled chart has a list of two axes, so it is merged into
  // each entry. A list in the look would replace both axes, titles included.
  expect(dualChart(payloads.dual, { yAxis: { title: { style: { color: 'navy' } } } }).config.yAxis).toMatchObject([
    { title: { text: 'Share', style: { color: 'navy' } } },
    { title: { text: 'Missed', style: { color: 'navy' } }, opposite: true },
  ]);
});

test.each([
  ['<i>Gross</i>', 'Count: <b>-{point.y}</b><br/>&lt;i&gt;Gross&lt;/i&gt;: <b>-{point.z}</b><br/>'],
  ['', 'Count: <b>-{point.y}</b><br/>'],
])('a negative pie with the z title "%s" has positive slices and one minus sign', (tooltip_z_title, lines) => {
  // The slice is drawn from absolute values, 120 and 3, and the minus sign comes from the tooltip
  // format alone. The z title holds markup to show that it is escaped.
  const returns = { ...payloads.pie, tooltip_z_title, series: [{ name: 'Web', y: -120, z: -3 }] };
  expect(pieChart(returns, {}, { negative: true }).config).toMatchObject({
    tooltip: { pointFormat: `<span style="color:{point.color}">●</span> <b> {point.name}</b><br/>${lines}` },
    series: [{ data: [{ name: 'Web', y: 120, z: 3 }] }],
  });
});

test('a null in a column chart leaves a gap, and numbers sent as text are converted', () => {
  // Only '1,200' has valid grouping among the texts with commas. The empty text needs its own
  // check, since `Number('')` is 0 and would plot a false zero.
  const data = ['1.5', null, 3, '1,200', 'n/a', '', '1.200,50', '1,2'];
  // A null category becomes an empty text and keeps its place, so "Wed" still lines up with the
  // third value. A null series has no place to keep and is dropped.
  const response = { X_Categories: ['Mon', null, 'Wed'], Series: [{ name: 'Sales', data }, null] };
  const { X_Categories, Series } = columnChartPayload(response);
  expect(X_Categories).toEqual(['Mon', '', 'Wed']);
  expect(Series).toEqual([{ name: 'Sales', data: [1.5, null, 3, 1200, null, null, null, null] }]);
  // A slice without a readable figure stays in the list with a null `y`.
  const { series } = pieChartPayload({ series: [{ y: '-1,250.5' }, { y: 'n/a' }] });
  expect(series.map(({ y }) => y)).toEqual([-1250.5, null]);
});

test('a series keeps the options that the response gives it', () => {
  // `type` and `color` aren't named in the series reader, yet they must survive it.
  const Series = [{ name: 'Target', type: 'spline', color: 'navy', data: [4] }];
  expect(columnChart(columnChartPayload({ Series })).config.series).toEqual(Series);
});
