import { get } from '@/core/backend/requests';
import { asPage, dropdown, type PageOf } from '@/core/backend/responses';
import { type APICallResult, mapResult, success } from '@/core/backend/result';
import * as s from '@/core/values/shape';
import { matching } from './matching';
import type { PageRequest } from './usePagedList';

/** A row as the picker shows it. `row` is what the opener receives. */
export type PickerOption<Row extends object = object> = { row: Row; id: string; label: string; refusal?: string };

/** Where a picker's rows come from. Make one with `fixedSource`, `wholeSource` or `pagedSource`. */
export type PickerSource<Row extends object = object> = {
  load(request: PageRequest): Promise<PageOf<PickerOption<Row>>>;
  /** What is being picked, where the opener's `pageTitle` or `flag` doesn't say it. */
  title?: string;
  /** For sources that can only be searched: shown until something is typed, and nothing loads before. */
  searchHint?: string;
  /** All rows arrive at once, so a search needs no request. */
  isWhole?: boolean;
};

/** The compiler checks the settings once before it has inferred `Row` from `load`; any name passes that round. */
type FieldOf<Row> = object extends Row ? string : keyof Row;

type Settings<Row> = Omit<PickerSource, 'load' | 'isWhole'> & {
  /** The field that the opener's `current` is compared with. */
  id: FieldOf<Row>;
  label: FieldOf<Row> | ((row: Row) => string);
  /** Why a row can't be picked. */
  refuse?(row: Row): string | undefined;
};

/** The two usual kinds of row, each with its settings. */
export const idAndName = { id: s.number, name: s.text };
export const byName = { id: 'id', label: 'name' } as const;
export const rowIdAndName = { row_id: s.number, name: s.text };
export const byRowId = { id: 'row_id', label: 'name' } as const;

/** Rows that the backend pages and searches. */
export function pagedSource<Row extends object>(
  load: (request: PageRequest) => Promise<PageOf<Row>>,
  settings: Settings<NoInfer<Row>>,
): PickerSource<Row> {
  return {
    ...settings,
    async load(request) {
      const page = await load(request);
      return 'failed' in page ? page : { ...page, rows: page.rows.map((row) => optionOf(row, settings)) };
    },
  };
}

/** Rows that arrive all at once; the search filters them by label. */
export function wholeSource<Row extends object>(
  load: () => Promise<APICallResult<readonly Row[]>>,
  settings: Settings<NoInfer<Row>>,
): PickerSource<Row> {
  return {
    ...settings,
    isWhole: true,
    async load({ search }) {
      const options = (rows: readonly Row[]) => rows.map((row) => optionOf(row, settings));
      return asPage(mapResult(await load(), (rows) => matching(options(rows), search, ({ label }) => [label])));
    },
  };
}

/** The ids and names of one of the backend's dropdown operations. */
export const dropdownSource = (operation: string) => wholeSource(() => get(operation, '', dropdown(idAndName)), byName);

/** Rows that the app knows. */
export const fixedSource = <Row extends object>(rows: readonly Row[], settings: Settings<NoInfer<Row>>) =>
  wholeSource<Row>(async () => success(rows), settings);

function optionOf<Row extends object>(row: Row, { id, label, refuse }: Settings<Row>): PickerOption<Row> {
  return {
    row,
    id: String(Reflect.get(row, id)),
    label: typeof label === 'function' ? label(row) : String(Reflect.get(row, label)),
    refusal: refuse?.(row),
  };
}
