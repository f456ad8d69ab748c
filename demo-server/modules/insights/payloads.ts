/*
 * Groups activities and shapes the groups into the payloads of the insights charts. Rows first
 * become named groups, ranked by total or ordered by day, and a chart builder then applies its
 * measures to each group. The builders keep the order they are given, so sorting and cutting must
 * happen before.
 */
import dayjs from 'dayjs';
import { groupBy } from '../../../src/core/values/groupBy';
import { sumOf } from '../../server/amounts';
import type { Activity } from './activities';

/** The rows behind one column, slice or block. */
type Group<Row> = [name: string, rows: [Row, ...Row[]]];

/** A named figure of a group's rows. */
export type Measure<Row> = [name: string, of: (rows: Row[]) => number];

/**
 * Adds up value, so the result is a count for records worth 1 each and an amount for orders.
 */
export const total = (rows: readonly Activity[]) => sumOf(rows, ({ value }) => value);

/** The largest group first. */
export const ranked = <Row extends Activity>(rows: readonly Row[], nameOf: (row: Row) => string): Group<Row>[] =>
  Object.entries(groupBy(rows, nameOf)).sort(([, a], [, b]) => total(b) - total(a));

export const byKind = <Row extends Activity>(rows: readonly Row[]) => ranked(rows, ({ kind }) => kind);

/** As many stores as a phone has room for, without the chain's name and the address. */
export const topStores = <Row extends Activity>(rows: readonly Row[]) =>
  ranked(rows, ({ store }) => store.name.replace(/^Dunvale |,.*/g, '')).slice(0, 6);

/**
 * The sort uses the full date and comes before the labels are made, since '01 Aug' would sort
 * before '31 Jul' as text.
 */
export const byDay = <Row extends Activity>(rows: readonly Row[]): Group<Row>[] =>
  Object.entries(groupBy(rows, ({ created }) => created.slice(0, 10)))
    .sort(([a], [b]) => a.localeCompare(b))
    .map(([day, ofDay]) => [dayjs(day).format('DD MMM'), ofDay]);

export const readable = (kind: string) => kind.replaceAll('_', ' ');

/**
 * The unit is also the axis title, and only the exact text 'Amount' adds the currency sign to the
 * tooltip.
 */
export const columnChart = <Row>(Title: string, unit: string, groups: Group<Row>[], measures: Measure<Row>[]) => ({
  Title,
  Subtitle: '',
  X_Categories: groups.map(([name]) => readable(name)),
  Y_Axis_Title: unit,
  ToolTipvalueSuffix: unit === 'Amount' ? '₹' : '',
  Series: measures.map(([name, of]) => ({ name, data: groups.map(([, rows]) => of(rows)) })),
});

/**
 * Both measures run over the same groups, so columns and line match the categories by position.
 */
export function dualChart<Row>(Title: string, groups: Group<Row>[], columns: Measure<Row>, line: Measure<Row>) {
  const values = ([Name, of]: Measure<Row>) => ({ Name, Data: groups.map(([, rows]) => of(rows)) });
  return {
    Title,
    Subtitle: '',
    xaxisCategories: { Data: groups.map(([name]) => name) },
    yaxisCategories1: values(columns),
    yaxisCategories2: values(line),
  };
}

/**
 * The first measure sets a slice's share and the second its radius.
 */
export const pieChart = <Row>(
  title: string,
  groups: Group<Row>[],
  [shareName, share]: Measure<Row>,
  [radiusName, radius]: Measure<Row>,
) => ({
  title,
  series_title: shareName,
  tooltip_y_title: shareName,
  tooltip_z_title: radiusName,
  series: groups.map(([name, rows]) => ({ name, y: share(rows), z: radius(rows) })),
});
