import dayjs from 'dayjs';
import { moduleData, type TenantScope } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf, type User } from './data';

type SignIn = { user: User; created: string };

/** Up to three a day for each user, in the sixty days before today. */
const earlierOf = moduleData(21, (random, scope) =>
  Array.from({ length: 60 }, (_, age) => dayjs().subtract(age + 1, 'day')).flatMap((day) =>
    organisationOf(scope).users.flatMap((user) =>
      Array.from(
        { length: random.between(0, 3) },
        (): SignIn => ({ user, created: timeStamp(day.hour(random.between(8, 21))) }),
      ),
    ),
  ),
);

/** Kept apart, so that signing in doesn't build the history. */
const recordedOf = moduleData(0, (): SignIn[] => []);

export const recordSignIn = (scope: TenantScope, user: User) => recordedOf(scope).push({ user, created: timeStamp() });

export const signInsOf = (scope: TenantScope) => [...earlierOf(scope), ...recordedOf(scope)];
