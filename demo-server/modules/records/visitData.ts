import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, type User } from '../organisation/data';

/** A visit that a user has planned to a store. */
export type Visit = {
  row_id: number;
  guid_id: string;
  user: User;
  store: Store;
  status: 'Pending' | 'Completed' | 'Expired';
  planned: string;
};

/** One visit per user every other day. Today's are pending; some earlier ones expired. */
export const visitsOf = moduleData(31, (random, scope) => {
  const { stores, users } = organisationOf(scope);
  let row_id = 300;
  return users.flatMap((user) =>
    Array.from({ length: 16 }, (_, age): Visit => {
      row_id += 1;
      return {
        row_id,
        guid_id: random.guid(),
        user,
        store: random.pick(stores),
        status: age === 0 ? 'Pending' : random.pick(['Completed', 'Completed', 'Expired']),
        planned: timeStamp(
          dayjs()
            .startOf('day')
            .subtract(age * 2, 'day')
            .add(11, 'hour'),
        ),
      };
    }),
  );
});
