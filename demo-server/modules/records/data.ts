/*
 * Generates a tenant's customers together with the missed sales, feedback and appointments that
 * refer to them. The customers must be built first, because the records pick from that array and
 * hold the picked objects themselves. Stores, users and products come from the organisation and
 * the catalogue of the same scope. Every record gets its guid, code, date and status from one
 * helper, and its own fields from a callback.
 */
import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { catalogueOf, type Sku } from '../catalogue/products';
import { organisationOf, type Store, type User } from '../organisation/data';

export type Customer = { guid_id: string; name: string; email: string; phone: string; image_url: string | null };

/**
 * The date is written in local time without a zone. Its first ten characters are the day, and
 * strings in this form sort in order of time.
 */
type Dated = { guid_id: string; code: string /** "YYYY-MM-DD HH:mm" */; created_date: string; status_id: number };
/**
 * Customer, store and product are whole objects rather than ids, so a reader needs no further
 * lookup.
 */
export type MissedSale = Dated & { customer: Customer; store: Store; reason: string; sku: Sku };
export type Feedback = Dated & { customer: Customer; rate: number; comments: string };
export type Appointment = Dated & { customer: Customer; store: Store; user: User; name: string };

const firstNames = [
  'Aisha',
  'Bharat',
  'Chitra',
  'Dev',
  'Esha',
  'Farhan',
  'Gauri',
  'Hari',
  'Ishita',
  'Jatin',
  'Kiran',
  'Leela',
] as const;
const lastNames = [
  'Bhatt',
  'Chandran',
  'Fernandes',
  'Ghosh',
  'Hegde',
  'Jain',
  'Kapoor',
  'Mathew',
  'Naidu',
  'Saxena',
] as const;
const reasons = ['Size not available', 'Colour not available', 'Price too high', 'Style not in store'] as const;
const visits = ['Trouser fitting', 'Personal styling', 'Suit measuring', 'Gift consultation'] as const;
const remarks = ['Friendly staff', 'Long wait at the cash desk', 'Found everything', 'Trial rooms were full'] as const;

/** Customers, missed sales, feedback and appointments. */
export const recordsOf = moduleData(30, (random, scope) => {
  const { stores, users } = organisationOf(scope);
  // Every first name meets every last name, 12 × 10 = 120 customers, and no full name occurs
  // twice. The first name is the outer loop here, so the first ten are all called Aisha.
  const customers: Customer[] = firstNames.flatMap((first) =>
    lastNames.map((last) => ({
      guid_id: random.guid(),
      name: `${first} ${last}`,
      email: `${first}.${last}@mail.test`.toLowerCase(),
      phone: `97${random.between(10_000_000, 99_999_999)}`,
      image_url: null,
    })),
  );

  /** Records a fixed number of hours apart, newest first. */
  const dated = <Row extends object>(count: number, prefix: string, hours: number, rest: () => Row) =>
    Array.from({ length: count }, (_, age) => ({
      guid_id: random.guid(),
      code: `${prefix}-${1000 + count - age}`,
      created_date: dayjs()
        .subtract(age * hours + 1, 'hour')
        .format('YYYY-MM-DD HH:mm'),
      status_id: 1,
      ...rest(),
    }));

  // Codes count down as records get older. Of the 64 missed sales, 14 hours apart, the newest is
  // LOS-1064 and 1 hour old; the last has age 63, so it is LOS-1001 and 63 × 14 + 1 = 883 hours
  // old. `satisfies` checks each array against its type without changing the inferred type.
  return {
    customers,
    missedSales: dated(64, 'LOS', 14, () => ({
      customer: random.pick(customers),
      store: random.pick(stores),
      reason: random.pick(reasons),
      sku: random.pick(catalogueOf(scope).skus),
    })) satisfies MissedSale[],
    feedback: dated(33, 'FB', 9, () => ({
      customer: random.pick(customers),
      rate: random.between(1, 5),
      comments: random.pick(remarks),
    })) satisfies Feedback[],
    appointments: dated(47, 'APT', 20, () => ({
      customer: random.pick(customers),
      store: random.pick(stores),
      user: random.pick(users),
      name: random.pick(visits),
    })) satisfies Appointment[],
  };
});
