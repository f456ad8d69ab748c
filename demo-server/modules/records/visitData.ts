import dayjs from 'dayjs';
import type { Random } from '../../server/random';
import { timeStamp } from '../../server/time';
import type { Store, User } from '../organisation/data';

/** A visit that a user has planned to a store. */
export type Visit = {
  row_id: number;
  guid_id: string;
  user: User;
  store: Store;
  status: 'Pending' | 'Completed' | 'Expired';
  planned: string;
};

/** One every other day for everybody. Those of today still wait; some earlier ones were never made. */
export function createVisits(random: Random, { stores, users }: { stores: Store[]; users: User[] }) {
  let row_id = 300;
  const visits = users.flatMap((user) =>
    Array.from({ length: 16 }, (_, age): Visit => {
      row_id += 1;
      return {
        row_id,
        guid_id: random.guid(),
        user,
        store: random.pick(stores as [Store, ...Store[]]),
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
  return { visits };
}
