/*
 * Generates the tenant's customers and offers them as a dropdown and as a master list. Both read
 * the same `customersOf` data, which other registers also draw from when they seed their records.
 */
import { dropdownOf, voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { Operations } from '../../server/request';
import { portraitOf } from '../organisation/data';

export type Customer = {
  id: number;
  guid_id: string;
  name: string;
  email: string;
  phone: string;
  image_url: string | null;
};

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

/**
 * Combines 10 last names with 12 first names into 120 customers, with ids from 1 to 120. The last
 * name is the outer loop, so id 12 is Leela Bhatt and id 13 Aisha Chandran. Every fourth one, from
 * id 4 on, has no portrait, which covers the null case of `image_url`.
 */
export const customersOf = moduleData(30, (random) =>
  lastNames
    .flatMap((last) => firstNames.map((first) => [first, last]))
    .map(
      (names, index): Customer => ({
        id: index + 1,
        guid_id: random.guid(),
        name: names.join(' '),
        email: `${names.join('.')}@mail.test`.toLowerCase(),
        phone: `97${random.between(10_000_000, 99_999_999)}`,
        image_url: index % 4 === 3 ? null : portraitOf(index),
      }),
    ),
);

export const customerOperations: Operations = { get_dropdown_customer: (request) => dropdownOf(customersOf(request)) };

export const customerList = voucherList(customersOf, ({ name, email, phone }) => [name, email, phone]);
