const monthNames = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];

/** Each form with the order in which it captures year, month and day. The first that gives a real day wins. */
const dayForms: [form: RegExp, order: string][] = [
  [/^(\d{4})[-/](\d\d?)(?:[-/](\d\d?))?$/, 'ymd'],
  [/^(\d{4})(\d\d)(\d\d)$/, 'ymd'],
  // The backend writes the month first, so 05/01/2024 is in May. Day first is only for what can't be read that way.
  [/^(\d\d?)[-/](\d\d?)[-/](\d{4})$/, 'mdy'],
  [/^(\d\d?)[-/](\d\d?)[-/](\d{4})$/, 'dmy'],
  [/^(\d\d?)[-/ ]([a-z]{3,9})[-/ ](\d{4})$/, 'dmy'],
  [/^([a-z]{3,9}) (\d\d?) (\d{4})$/, 'mdy'],
  [/^(\d{4}) (\d\d?) ([a-z]{3,9})$/, 'ydm'],
];

const timeOfDay = /[t ](\d\d?):(\d\d)(?::(\d\d)(?:\.(\d+))?)? ?(am|pm)? ?(z|gmt|utc)?(?:([+-])(\d\d):?(\d\d)?)?$/;
const weekdaysAndOrdinals = /\b(?:sun|mon|tue|wed|thu|fri|sat)[a-z]*|(\d)(?:st|nd|rd|th)\b/g;

/** Parses a date text without the engine's help. A text without a zone is local time. */
export function parseDate(text: string): Date | undefined {
  const plain = text
    .toLowerCase()
    .replace(weekdaysAndOrdinals, '$1')
    .replace(/[\s,]+/g, ' ')
    .trim();
  const time = timeOfDay.exec(plain);
  const day = parseDay(plain.slice(0, time?.index));
  if (!day) return undefined;
  if (!time) return new Date(...day);

  const [, hour, minute, second = 0, fraction = '', meridiem, utc, sign, zoneHours = 0, zoneMinutes = 0] = time;
  if (Number(hour) > 23 || Number(minute) > 59 || Number(second) > 59) return undefined;
  const milliseconds = Number(fraction.padEnd(3, '0').slice(0, 3));
  const fields = [...day, hourOfDay(Number(hour), meridiem), Number(minute), Number(second), milliseconds] as const;
  if (!utc && !sign) return new Date(...fields);

  const offset = (Number(zoneHours) * 60 + Number(zoneMinutes)) * 60_000;
  return new Date(Date.UTC(...fields) + (sign === '-' ? offset : -offset));
}

function parseDay(text: string): [year: number, monthIndex: number, day: number] | undefined {
  for (const [form, order] of dayForms) {
    const match = form.exec(text);
    if (!match) continue;
    const field = (letter: string) => match[order.indexOf(letter) + 1] ?? '1';
    const year = Number(field('y'));
    const month = (Number(field('m')) || monthNames.indexOf(field('m').slice(0, 3)) + 1) - 1;
    const day = Number(field('d'));
    // The backend sends the year 0001 for "not set", and `Date` would turn 30 February into March.
    if (year >= 1000 && new Date(year, month, day).getMonth() === month) return [year, month, day];
  }
}

/** Some times carry both a 24-hour clock and a meridiem: "15:04 PM". */
const hourOfDay = (hour: number, meridiem?: string) =>
  meridiem && hour <= 12 ? (hour % 12) + (meridiem === 'pm' ? 12 : 0) : hour;
