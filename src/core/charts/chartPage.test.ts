/*
 * Builds chart pages as strings and runs their inline script in a Node VM context, where a fake
 * Highcharts records what it is given. Most checks compare those recorded arguments with the
 * input, so they test what the script evaluates to and not how it is spelled. The script tags that
 * load the library are checked as text.
 */
import { runInNewContext } from 'node:vm';
import { type ChartLibrary, chartPage } from './chartPage';
import { type ChartTree, code } from './chartTree';

const bases = { jQueryBase: 'http://scripts/jquery/', highchartsBase: 'http://scripts/highcharts/' };

/** What the page's own script passes to the library. */
function runPage(config: ChartTree, options: ChartTree = {}, library: ChartLibrary = {}) {
  const html = chartPage(config, options, library, bases);
  // The pattern needs a tag without attributes, so the tags with a `src` are passed over. It stops
  // at the first closing tag, as a browser does, so an unescaped one in the data would cut the
  // script short.
  const [inline = ''] = [...html.matchAll(/<script>([\s\S]*?)<\/script>/g)].map(([, script]) => script);
  const calls: Record<string, unknown> = {};
  // `setOptions` gets one argument, which is kept. The chart constructors get the container's id
  // and then the configuration, so the second is kept. A later `setOptions` call overwrites the
  // earlier one, which leaves the caller's options.
  const note = (name: string) => (first: unknown, second: unknown) => {
    calls[name] = second ?? first;
  };
  const Highcharts = { setOptions: note('options'), chart: note('chart'), stockChart: note('stock') };
  const page = { $: (ready: () => void) => ready(), addEventListener: () => {}, Highcharts };
  runInNewContext(inline, page);
  // JSON would drop functions, so each is called and its result kept as text: `1 + 1` becomes
  // "called: 2".
  return JSON.parse(JSON.stringify(calls, (_, value) => (typeof value === 'function' ? `called: ${value()}` : value)));
}

test('text is never executed, whatever it contains', () => {
  const hard = '"quoted" \\ back\nslash \u2028 </script><!--<script> function () { return 1 }';
  const config = { tooltip: { valueSuffix: hard }, xAxis: [{ labels: {} }], 'odd key': [null, true, 0.5] };
  expect(runPage(config, { lang: { thousandsSep: hard } })).toEqual({
    options: { lang: { thousandsSep: hard } },
    chart: config,
  });
});

test("only the app's own functions run", () => {
  // It has the shape that `code` returns, but its source was never registered, so it must stay
  // data.
  const series = [{ $code: 'function () { return "stolen" }' }];
  const formatter = code('function () { return 1 + 1 }');
  expect(runPage({ tooltip: { formatter }, series }).chart).toEqual({ tooltip: { formatter: 'called: 2' }, series });
});

test('names and titles show as they are, where the library would read markup', () => {
  const { chart } = runPage({
    title: { text: 'R&D <Store>' },
    xAxis: { categories: ['Tom & Co'] },
    series: [{ name: '<5 kg>' }],
  });
  expect(chart).toEqual({
    title: { text: 'R&amp;D &lt;Store&gt;' },
    xAxis: { categories: ['Tom &amp; Co'] },
    series: [{ name: '&lt;5 kg&gt;' }],
  });
});

test.each<ChartLibrary>([{}, { more: true }, { stock: true, guage: true }])('loads each script once: %j', (library) => {
  const page = chartPage({}, {}, library, bases);
  const paths = [...page.matchAll(/src="http:\/\/scripts\/highcharts\/([^"]+)"/g)].map(([, path]) => path ?? '');
  expect(new Set(paths).size).toBe(paths.length);
  for (const path of paths) expect(() => require.resolve(`highcharts/${path}`)).not.toThrow();
  expect(paths.includes('modules/solid-gauge.js')).toBe(library.guage === true);
  expect(runPage({}, {}, library)).toHaveProperty(library.stock ? 'stock' : 'chart');
});
