import { moduleData } from '../../server/module';
import { type City, cities } from '../organisation/cities';
import { organisationOf, type Store } from '../organisation/data';
import { shopFrontUrl } from './shopFronts';

type Address = { street: string; city: string; state: string; pincode: string };

/** A store or warehouse of the company, or a site of a partner. Row ids are unique across all of them. */
export type Facility = Omit<Store, 'region_id' | 'city' | 'image_url'> & {
  kind: 'store' | 'warehouse' | 'partner';
  address: Address;
};

type PartnerKind = 'vendor' | 'customer' | 'distributor';

export type Partner = {
  row_id: number;
  id: number;
  guid_id: string;
  code: string;
  name: string;
  /** A company that was added in the app has no kind until it is assigned. */
  kind?: PartnerKind;
  email: string;
  phone: string;
  image_url: string | null;
  facilities: Facility[];
};

export const streets = ['Station Road', 'Market Street', 'Ring Road', 'Mill Lane', 'Lake View Road'];
const warehouseCities: City[] = ['Bengaluru', 'Mumbai', 'Gurugram'];

const partnerTable: [name: string, kind: PartnerKind, sites: City[]][] = [
  ['Kaveri Knits', 'vendor', ['Tiruppur', 'Chennai']],
  ['Sutlej Woollens', 'vendor', ['Ludhiana']],
  ['Amber Leather Works', 'vendor', ['Jaipur', 'Noida']],
  ['Meridian Time and Accessories Private Limited', 'vendor', ['Mumbai']],
  ['Deccan Apparel Distributors', 'distributor', ['Hyderabad', 'Pune', 'Bengaluru']],
  ['Hooghly Trade Links', 'distributor', ['Kolkata', 'Guwahati']],
  ['Aravalli Fashion Supply', 'distributor', ['Delhi', 'Chandigarh']],
  ['Lotus Boutique', 'customer', ['Kochi']],
  ['Urban Thread Outfitters', 'customer', ['Bengaluru', 'Chennai']],
  ['Seaside Wardrobe', 'customer', ['Panaji']],
  ['Sabarmati Garment Agencies', 'distributor', ['Ahmedabad', 'Mumbai']],
  ['Banyan Family Store', 'customer', ['Pune', 'Mumbai']],
  ['Charminar Clothiers', 'customer', ['Hyderabad']],
  ['Copper Button', 'customer', ['Gurugram', 'Noida']],
  ['Indigo Lane', 'customer', ['Jaipur']],
  ['Kalinga Readymades', 'customer', ['Bhubaneswar']],
  ['Little Peacock Kidswear', 'customer', ['Delhi']],
  ['Marina Menswear', 'customer', ['Chennai']],
  ['Monsoon Closet', 'customer', ['Mumbai']],
  ['Nilgiri Outdoor and Travel Clothing Company', 'customer', ['Bengaluru']],
  ['Park Street Tailors', 'customer', ['Kolkata']],
  ['Rose Garden Fashions', 'customer', ['Chandigarh', 'Ludhiana']],
  ['Tea Leaf Textiles', 'customer', ['Guwahati']],
];

const codePrefixes = { vendor: 'VN', customer: 'CU', distributor: 'DS' };

export const facilitiesOf = moduleData(71, (random, scope) => {
  const addressIn = (city: City): Address => {
    const [state, pincode] = cities[city];
    return { street: `${random.between(1, 180)} ${random.pick(streets)}`, city, state, pincode };
  };
  const identity = (row_id: number, code: string, name: string) => ({
    row_id,
    id: row_id,
    guid_id: random.guid(),
    code,
    name,
  });

  const stores = organisationOf(scope).stores.map(
    ({ region_id, city, ...store }): Facility => ({ ...store, kind: 'store', address: addressIn(city) }),
  );
  const warehouses = warehouseCities.map(
    (city, index): Facility => ({
      ...identity(101 + index, `WH${index + 1}`, `Dunvale ${city} Warehouse`),
      kind: 'warehouse',
      address: addressIn(city),
    }),
  );
  let siteId = 200;
  const partners = partnerTable.map(([name, kind, sites], index): Partner => {
    const code = `${codePrefixes[kind]}${501 + index}`;
    return {
      ...identity(501 + index, code, name),
      kind,
      email: `orders@${name.split(' ')[0]?.toLowerCase()}.test`,
      phone: `96${random.between(10_000_000, 99_999_999)}`,
      image_url: shopFrontUrl('partner', 501 + index),
      facilities: sites.map((city, site) => ({
        ...identity(++siteId, `${code}-${site + 1}`, `${name}, ${city}`),
        kind: 'partner',
        address: addressIn(city),
      })),
    };
  });
  return { stores, warehouses, own: [...stores, ...warehouses], partners };
});
