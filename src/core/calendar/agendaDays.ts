import dayjs, { type Dayjs } from 'dayjs';

/** Items by day, keyed "YYYY-MM-DD". A day's list may be empty. */
export type AgendaItems<Item> = Readonly<Record<string, readonly Item[]>>;

export type AgendaRow<Item> =
  | { kind: 'day'; day: string }
  | { kind: 'item'; day: string; item: Item }
  | { kind: 'nothing'; day: string; text: string };

export const dayKey = (date: Dayjs) => date.format('YYYY-MM-DD');

/** The rows of the selected day, even if it is empty, and of the days after it. */
export function agendaRows<Item>(items: AgendaItems<Item>, chosen: string): AgendaRow<Item>[] {
  const later = Object.keys(items)
    .filter((day) => day > chosen)
    .sort();
  return [chosen, ...later].flatMap((day): AgendaRow<Item>[] => {
    const listed = items[day];
    return [
      { kind: 'day', day },
      ...(listed ?? []).map((item) => ({ kind: 'item' as const, day, item })),
      ...(listed?.length
        ? []
        : [{ kind: 'nothing' as const, day, text: listed ? 'This is empty date!' : 'No events found for this date' }]),
    ];
  });
}

const monthsEachWay = 50;

/** The days that a calendar shows around one of them: its week, or the whole weeks of its month. */
export function shownWeeks(around: Dayjs, wholeMonth: boolean): Dayjs[][] {
  const first = (wholeMonth ? around.startOf('month') : around).startOf('week');
  const last = (wholeMonth ? around.endOf('month') : around).endOf('week');
  const weeks = Math.round(last.diff(first, 'day', true) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => first.add(week * 7 + day, 'day')),
  );
}

/** One week or month further; undefined beyond the calendar's range. */
export function turned(around: Dayjs, direction: 1 | -1, wholeMonth: boolean, today = dayjs()): Dayjs | undefined {
  const next = wholeMonth ? around.startOf('month').add(direction, 'month') : around.add(direction, 'week');
  return Math.abs(next.startOf('month').diff(today.startOf('month'), 'month')) > monthsEachWay ? undefined : next;
}
