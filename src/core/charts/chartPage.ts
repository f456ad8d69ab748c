import { escapeMarkup, scriptJson } from '@/platform/webView/pageText';
import { type ChartTree, type ChartValue, isCode } from './chartTree';

export interface ChartLibrary {
  /** The stock-chart build's constructor and tools. */
  stock?: boolean;
  /** Further chart types; they always load, since others of the list need them. */
  more?: boolean;
  guage?: boolean;
}

interface ChartBases {
  jQueryBase: string;
  highchartsBase: string;
}

/** In dependency order. The library throws if a script loads twice. */
const scripts = (library: ChartLibrary) => [
  'highcharts.js',
  ...(library.stock ? ['modules/stock.js'] : []),
  'highcharts-more.js',
  ...(library.guage ? ['modules/solid-gauge.js'] : []),
  'modules/exporting.js',
  'modules/export-data.js',
  'modules/drilldown.js',
  'modules/dumbbell.js',
  'modules/lollipop.js',
  'modules/networkgraph.js',
  'modules/heatmap.js',
  'modules/treemap.js',
  'modules/sunburst.js',
  'modules/accessibility.js',
  'modules/variable-pie.js',
];

/** What the page posts once its chart is drawn. */
export const hasDrawn = 'drawn';

/** The HTML page for one chart. When it has loaded, it posts whether the chart is drawn. */
export function chartPage(config: ChartTree, options: ChartTree, library: ChartLibrary, bases: ChartBases): string {
  const addresses = [
    `${bases.jQueryBase}jquery-2.1.4.min.js`,
    ...scripts(library).map((path) => bases.highchartsBase + path),
  ];
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=0">
<style>
#container { position: absolute; top: 0; right: 0; bottom: 0; left: 0; width: 100%; height: 100%; user-select: none; -webkit-user-select: none; }
</style>
${addresses.map((address) => `<script src="${escapeMarkup(address)}"></script>`).join('\n')}
<script>
var outcome = 'failed';
addEventListener('load', function () { ReactNativeWebView.postMessage(outcome); });
$(function () {
Highcharts.setOptions({ chart: { events: { render: ${plainLabels} } } });
Highcharts.setOptions(${scriptJson(options)});
Highcharts.${library.stock ? 'stockChart' : 'chart'}('container', ${literal(config)});
outcome = '${hasDrawn}';
});
</script>
</head>
<body>
<div id="container"></div>
</body>
</html>`;
}

/** The library reads names as markup, except where it announces them. */
const plainLabels = `function () {
document.querySelectorAll('[aria-label*="&"]').forEach(function (element) {
var label = element.getAttribute('aria-label');
element.setAttribute('aria-label', new DOMParser().parseFromString(label, 'text/html').documentElement.textContent);
});
}`;

/** Serialises options as JSON, except that the app's own functions stay functions. */
function literal(value: ChartValue | undefined): string {
  if (typeof value !== 'object' || value === null) return scriptJson(value);
  if (isCode(value)) return value.$code;
  if (isList(value)) return `[${value.map(literal).join(', ')}]`;
  const entries = Object.entries(value).filter(([, entry]) => entry !== undefined);
  return `{${entries.map(([key, entry]) => `${keyText(key)}: ${literal(shownAsIs(key, entry))}`).join(', ')}}`;
}

/** Escapes names and titles: the library would parse the tenant's text as markup. */
function shownAsIs(key: string, value: ChartValue | undefined): ChartValue | undefined {
  if ((key === 'name' || key === 'text') && typeof value === 'string') return escapeMarkup(value);
  if (key === 'categories' && isList(value)) {
    return value.map((category) => (typeof category === 'string' ? escapeMarkup(category) : category));
  }
  return value;
}

const keyText = (key: string) => (/^[A-Za-z_]\w*$/.test(key) ? key : scriptJson(key));

const isList = (value: ChartValue | undefined): value is readonly ChartValue[] => Array.isArray(value);
