/*
 * Generates the planned store visits of the demo, each with a history that fits its status. Every
 * user gets a series of visits going back from today, and a randomly picked course decides how far
 * each past one got. The status is the last step of that course, so status and history agree. A
 * past visit whose course is empty stays pending, which isExpired then recognises.
 */
import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, type User } from '../organisation/data';

export const visitStatuses = { Pending: 1, Started: 2, Completed: 3, Cancelled: 4, Closed: 5 } as const;
export type VisitStatus = keyof typeof visitStatuses;

/** A visit that a user has planned to a store. */
export type Visit = {
  guid_id: string;
  user: User;
  store: Store;
  /** Who receives the visitor. */
  host: User;
  title: string;
  agenda: string;
  status: VisitStatus;
  planned: string;
  /**
   * Oldest first, starting with "Pending"; the last entry carries the visit's current status.
   */
  history: { status: VisitStatus; by: User; at: string; comment: string }[];
};

const purposes = [
  ['Monthly store review', 'Sales against target, staffing and open tickets'],
  ['Window check', 'Compare the window with the season’s guideline'],
  ['Stock room audit', 'Spot counts, damaged stock and bin labels'],
  ['Team training', 'The new collection and fitting-room service'],
] as const;

/** The statuses that a past visit went through after "Pending"; a missed one has none. */
const courses: VisitStatus[][] = [
  [],
  ['Started'],
  ['Started', 'Completed'],
  ['Started', 'Completed'],
  ['Cancelled'],
  ['Started', 'Completed', 'Closed'],
];

/**
 * The comment for each step of a history depends on nothing but the status reached.
 */
const comments: Record<VisitStatus, string> = {
  Pending: 'Visit scheduled',
  Started: '',
  Completed: 'Findings shared with the store',
  Cancelled: 'The store is closed for maintenance',
  Closed: 'All follow-ups are done',
};

/** One visit per user every other day of the last 30. Today's are pending. */
export const visitsOf = moduleData(31, (random, scope) => {
  // Hosts are drawn from all users, so a host need not belong to the visited store and may even be
  // the visitor.
  const { stores, users } = organisationOf(scope);
  return users.flatMap((user) =>
    Array.from({ length: 15 }, (_, age): Visit => {
      // Visits start at 11:00. Age 0 is today, age 1 two days ago, and age 14 the oldest, 28 days
      // ago.
      const start = dayjs()
        .startOf('day')
        .subtract(age * 2, 'day')
        .add(11, 'hour');
      const course: VisitStatus[] = ['Pending', ...(age === 0 ? [] : random.pick(courses))];
      const [title, agenda] = random.pick(purposes);
      // The visit is entered three days before its start. The first later step happens at the
      // start and the next ones two hours apart, so a closed visit has 11:00, 13:00 and 15:00.
      return {
        guid_id: random.guid(),
        user,
        store: random.pick(stores),
        host: random.pick(users),
        title,
        agenda,
        status: course.at(-1) ?? 'Pending',
        planned: timeStamp(start),
        history: course.map((status, step) => ({
          status,
          by: user,
          at: timeStamp(step === 0 ? start.subtract(3, 'day') : start.add((step - 1) * 2, 'hour')),
          comment: comments[status],
        })),
      };
    }),
  );
});

/** Still pending after its day. */
export const isExpired = ({ status, planned }: Visit) =>
  status === 'Pending' && planned < timeStamp(dayjs().startOf('day'));
