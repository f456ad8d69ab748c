import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf } from '../organisation/data';

const shiftHours = [
  ['Morning shift', 'MOR', 9, 17],
  ['Middle shift', 'MID', 11, 19],
  ['Closing shift', 'CLO', 14, 22],
  ['Day off', 'OFF', 0, 24],
] as const;

const messages = [
  ['Team meeting', 'We meet at the cash desk ten minutes before opening.'],
  ['Delivery today', 'Twelve cartons arrive after lunch.'],
  ['Price changes', 'Please relabel the jackets before the weekend.'],
  ['Fire drill', 'Use the exit behind the trial rooms.'],
] as const;

/** Shifts, who has worked them in the last week, and the messages sent to users. */
export const staffOf = moduleData(33, (random, scope) => {
  const { users } = organisationOf(scope);
  const shifts = shiftHours.map(([name, code, from, to]) => ({ guid_id: random.guid(), name, code, from, to }));

  const assignments = users.flatMap((user) =>
    Array.from({ length: 7 }, (_, age) => {
      const shift = random.pick(shifts);
      const day = dayjs().startOf('day').subtract(age, 'day');
      return {
        row_id: user.row_id * 100 + age,
        user,
        shift,
        from: timeStamp(day.add(shift.from, 'hour')),
        to: timeStamp(day.add(shift.to, 'hour')),
        reason: shift.code === 'OFF' ? 'Weekly off' : null,
      };
    }),
  );

  const notifyMessages = Array.from({ length: 19 }, (_, age) => {
    const [subject, content] = random.pick(messages);
    return { subject, content, sent: timeStamp(dayjs().subtract(age * 20, 'hour')) };
  });
  return { shifts, assignments, notifyMessages };
});
