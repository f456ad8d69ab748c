import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, type User } from '../organisation/data';

/** Times of day as "hh:mm A"; null where none was given. */
export type Hours = { from: string | null; to: string | null };

type Shift = {
  guid_id: string;
  name: string;
  code: string;
  /** 1: the same hours every day. 2: different hours. */
  hoursKind: number;
  hours?: Hours;
  days: ({ name: string } & Hours)[];
  /** Missing for a shift without breaks. */
  breakHours?: Hours;
};

type Assignment = {
  row_id: number;
  target: User | Store;
  shift: Shift;
  from: string;
  to: string;
  reason: string | null;
  created: string;
};

export const clockTime = (time: dayjs.Dayjs) => time.format('hh:mm A');

const hoursBetween = (from: number, to: number): Hours => ({
  from: clockTime(dayjs().startOf('day').add(from, 'hour')),
  to: clockTime(dayjs().startOf('day').add(to, 'hour')),
});

const dailyShifts = [
  ['Morning shift', 'MOR', 9, 17],
  ['Middle shift', 'MID', 11, 19],
  ['Closing shift', 'CLO', 14, 22],
  ['Off', 'OFF', 0, 24],
] as const;

/** The shifts, and who has worked them in the last week. Both lists have their newest entry first. */
export const shiftsOf = moduleData(33, (random, scope) => {
  const { users, stores } = organisationOf(scope);
  const daily = dailyShifts.map(([name, code, from, to]) => {
    const breakHours = code === 'OFF' ? undefined : hoursBetween(from + 4, from + 5);
    const hours = hoursBetween(from, to);
    return { from, to, shift: { guid_id: random.guid(), name, code, hoursKind: 1, hours, days: [], breakHours } };
  });
  const weekend: Shift = {
    guid_id: random.guid(),
    name: 'Weekend cover',
    code: 'WKD',
    hoursKind: 2,
    days: [
      { name: 'Saturday', ...hoursBetween(10, 22) },
      { name: 'Sunday', ...hoursBetween(11, 18) },
    ],
  };
  const shifts: Shift[] = [...daily.map(({ shift }) => shift), weekend];

  const assignments = [...users, ...stores].flatMap((target, index) =>
    Array.from({ length: 7 }, (_, age): Assignment => {
      const { shift, from, to } = random.pick(daily);
      const day = dayjs().startOf('day').subtract(age, 'day');
      return {
        row_id: (index + 1) * 10 + age,
        target,
        shift,
        from: timeStamp(day.add(from, 'hour')),
        to: timeStamp(day.add(to, 'hour')),
        reason: shift.code === 'OFF' ? 'Weekly off' : null,
        created: timeStamp(day.subtract(7, 'day')),
      };
    }),
  );
  return { shifts, assignments, lastRowId: 1000 };
});
