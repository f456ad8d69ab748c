/** A function for the chart page, as source text: Hermes can't stringify compiled functions. */
type ChartCode = { readonly $code: string };

export type ChartValue = string | number | boolean | null | ChartCode | readonly ChartValue[] | ChartTree;
/** A tree of chart options. */
export type ChartTree = { readonly [key: string]: ChartValue | undefined };

/** What the chart view renders: the chart's own options, and the library's. */
export type Chart = { readonly options: ChartTree; readonly config: ChartTree };

/** The app's own functions, by identity, so that a look-alike in a response is never executed. */
const written = new Set<string>();

/** The only way to get a function into a chart. */
export function code(source: string): ChartCode {
  written.add(source);
  return { $code: source };
}

export const isCode = (value: object): value is ChartCode =>
  '$code' in value && typeof value.$code === 'string' && written.has(value.$code);

const isTree = (value: ChartValue | undefined): value is ChartTree =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !isCode(value);

/** A new tree: `base` with the values of `changes` in place of its own. A list replaces a list whole. */
export function withChartOptions(base: ChartTree, changes: ChartTree): ChartTree {
  const merged: Record<string, ChartValue | undefined> = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    merged[key] = isTree(value) ? mergedInto(merged[key], value) : value;
  }
  return merged;
}

/** Options that meet a list, such as the two y-axes, apply to each of its entries. */
function mergedInto(before: ChartValue | undefined, changes: ChartTree): ChartValue {
  if (Array.isArray(before)) return before.map((entry) => mergedInto(entry, changes));
  return isTree(before) ? withChartOptions(before, changes) : changes;
}
