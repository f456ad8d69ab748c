/*
 * Generates the organisation that the other modules build on: regions, departments, stores and
 * users. `organisationOf` makes them for a scope from fixed lists of names plus random details,
 * and the lookups at the end find a store or user in it or refuse the request. Rows refer to each
 * other by number, and the numbers come from positions in the lists. Reordering a list therefore
 * changes who belongs where.
 */
import { here } from '../../server/http';
import { byGuid, byId } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import { refuse } from '../../server/responses';
import { shopFrontUrl } from '../catalogue/shopFronts';
import type { City } from './cities';

/**
 * `row_id` and `id` are always equal here, counted from 1.
 */
export type Store = {
  row_id: number;
  id: number;
  guid_id: string;
  name: string;
  code: string;
  region_id: number;
  /**
   * Must be a key of `cities`, as the store's state is looked up by it.
   */
  city: City;
  image_url: string | null;
};
export type Named = { row_id: number; id: number; name: string };

export type User = {
  row_id: number;
  id: number;
  guid_id: string;
  name: string;
  email: string;
  password: string;
  phone: string;
  image: string;
  /**
   * Also defines the user groups of the filters: each distinct value becomes one group.
   */
  designation: string;
  is_manager: boolean;
  department_id: number;
  /** Row id of the user's store; the people of one store are a team. */
  store_id: number;
};

/**
 * `modulesOf` recognises the regional user by this address alone.
 */
export const regionalEmail = 'regional@demo.test';
export const demoPassword = 'demo';

/** The accounts offered to people who try the app. */
export const demoUsers = {
  'manager@demo.test': 'Store manager',
  'staff@demo.test': 'Sales associate',
  [regionalEmail]: 'Starts in another module',
};

/**
 * Ids are positions counted from 1, so the third name gets 3. This leaves 0 free to mean that
 * nothing is chosen.
 */
export const named = (names: readonly string[]): Named[] =>
  names.map((name, index) => ({ row_id: index + 1, id: index + 1, name }));

/**
 * The region is an id in the list of `organisationOf`: 1 South, 2 West, 3 North, 4 East. The
 * position gives the store its id and code; the first is 1 and DV101.
 */
const storeNames: [name: string, region: number, city: City][] = [
  ['Dunvale Indiranagar', 1, 'Bengaluru'],
  ['Dunvale Koramangala', 1, 'Bengaluru'],
  ['Dunvale Whitefield, Phoenix Marketcity Upper Ground Floor', 1, 'Bengaluru'],
  ['Dunvale Banjara Hills', 1, 'Hyderabad'],
  ['Dunvale Jubilee Hills', 1, 'Hyderabad'],
  ['Dunvale T. Nagar', 1, 'Chennai'],
  ['Dunvale Velachery', 1, 'Chennai'],
  ['Dunvale Kochi, Marine Drive', 1, 'Kochi'],
  ['Dunvale Bandra West', 2, 'Mumbai'],
  ['Dunvale Lower Parel', 2, 'Mumbai'],
  ['Dunvale Viman Nagar', 2, 'Pune'],
  ['Dunvale Koregaon Park', 2, 'Pune'],
  ['Dunvale Ahmedabad, C. G. Road', 2, 'Ahmedabad'],
  ['Dunvale Panaji', 2, 'Panaji'],
  ['Dunvale Connaught Place', 3, 'Delhi'],
  ['Dunvale Saket', 3, 'Delhi'],
  ['Dunvale Gurugram, Cyber Hub', 3, 'Gurugram'],
  ['Dunvale Noida, Sector 18', 3, 'Noida'],
  ['Dunvale Chandigarh', 3, 'Chandigarh'],
  ['Dunvale Jaipur, Johari Bazaar', 3, 'Jaipur'],
  ['Dunvale Park Street', 4, 'Kolkata'],
  ['Dunvale Salt Lake', 4, 'Kolkata'],
  ['Dunvale Bhubaneswar', 4, 'Bhubaneswar'],
  ['Dunvale Guwahati', 4, 'Guwahati'],
];

/**
 * The position decides a colleague's id, portrait and store, so new names belong at the end.
 */
const colleagues = [
  'Aarti Kulkarni',
  'Vikram Shetty',
  'Neha Banerjee',
  'Rohit Malhotra',
  'Fatima Sheikh',
  'Joseph Kurian',
  'Lakshmi Venkataraghavan Subramanian',
  'Harpreet Gill',
  'Sneha Patil',
  'Imran Qureshi',
  'Divya Menon',
  'Arjun Reddy',
  'Pooja Deshmukh',
  'Karthik Iyer',
  'Ritu Agarwal',
  'Manoj Pillai',
  'Ayesha Khan',
  'Tenzin Dorjee',
  'Kavya Rao',
  'Suresh Nair',
  'Meera Joshi',
  'Deepak Chauhan',
] as const;

/** The number of portraits. Odd ones show women, matching the order of the names. */
const portraits = 12;

/**
 * The index counts from 0 and wraps round: 0 and 12 both give person-1.
 */
export const portraitOf = (index: number) => `${here}/pictures/person-${(index % portraits) + 1}.png`;

const jobs = ['Sales associate', 'Cashier', 'Visual merchandiser', 'Stock controller'] as const;

/** The store that a user works in. */
export function storeOf(scope: TenantScope, { store_id, name }: User): Store {
  const store = byId(organisationOf(scope).stores, store_id);
  // A plain error and not a refusal, because a missing store would be a mistake in the data, not
  // in the request.
  if (!store) throw new Error(`${name} has no store`);
  return store;
}

/**
 * Values are drawn from one `random` in the order of the rows, stores before users. An extra draw
 * in between shifts the values of everything after it.
 */
export const organisationOf = moduleData(20, (random) => {
  const regions = named(['South', 'West', 'North', 'East']);
  const departments = named(['Store operations', 'Visual merchandising', 'Cash desk', 'Warehouse', 'Human resources']);
  const stores: Store[] = storeNames.map(([name, region_id, city], index) => ({
    row_id: index + 1,
    id: index + 1,
    guid_id: random.guid(),
    name,
    code: `DV${101 + index}`,
    region_id,
    city,
    image_url: shopFrontUrl('store', index + 1),
  }));

  // `details` is spread last and so overrides the defaults. The random values are drawn even when
  // they are overridden, so giving a person a fixed designation doesn't change the people after
  // them.
  const person = (row_id: number, name: string, details: Partial<User>): User => ({
    row_id,
    id: row_id,
    guid_id: random.guid(),
    name,
    email: `${name.toLowerCase().replaceAll(' ', '.')}@demo.test`,
    password: demoPassword,
    phone: `98${random.between(10_000_000, 99_999_999)}`,
    image: portraitOf(row_id - 1),
    designation: random.pick(jobs),
    is_manager: false,
    department_id: random.between(1, departments.length),
    store_id: 1,
    ...details,
  });
  // Ids run without a gap from 1 to 25, in list order. Colleagues at index 0 to 3 join store 1,
  // index 4 goes to store 2 and index 21 to store 19. Stores 20 to 24 have no users, so a filter
  // by users never allows them.
  const users: User[] = [
    person(1, 'Priya Raman', { email: 'manager@demo.test', designation: 'Store manager', is_manager: true }),
    person(2, 'Daniel D’Souza', { email: 'staff@demo.test', designation: 'Sales associate' }),
    // Four more in the team of the first store, the others elsewhere.
    ...colleagues.map((name, index) => person(index + 3, name, { store_id: index < 4 ? 1 : index - 2 })),
    person(colleagues.length + 3, 'Nisha Thomas', { email: regionalEmail, designation: 'Regional lead', store_id: 2 }),
  ];
  return { regions, departments, stores, users };
});

/** The store or user that a request names; the request is refused if there is none. */
export const storeById = (scope: TenantScope, id: unknown) =>
  byId(organisationOf(scope).stores, Number(id)) ?? refuse('There is no such store');

/**
 * The fallback refuses, so the result is a store and never undefined, and callers can use it
 * directly.
 */
export const storeByGuid = (scope: TenantScope, guid: string) =>
  byGuid(organisationOf(scope).stores, guid) ?? refuse('There is no such store');

export const userById = (scope: TenantScope, id: unknown) =>
  byId(organisationOf(scope).users, id) ?? refuse('There is no such user');
