import type { HomeTile } from '@/core/homes/TileGroup';
import type { Person } from '../records';

const orderList = (name: string, icon: string, params: { title: string; statusId: number }): HomeTile => ({
  name,
  icon,
  navigateTo: 'POSOrderList',
  params: { params },
});

const tiles: HomeTile[] = [
  { name: 'POS Sale', icon: 'bicycle', navigateTo: 'POSScan' },
  { name: 'Omni Inventory', icon: 'desktop', navigateTo: '' },
  orderList('Omni Orders', 'business', { title: 'Orders', statusId: 1 }),
  { name: 'Customers', icon: 'shuffle', navigateTo: 'POSCustomer' },
  orderList('Hold Bills', 'apps', { title: 'Hold Bills', statusId: 2 }),
  orderList('Return', 'alert', { title: 'Returns', statusId: 0 }),
  { name: 'Product Details', icon: 'gift', navigateTo: '' },
  { name: 'Product Blockchain', icon: 'boat', navigateTo: '' },
  { name: 'LOS Entry', icon: 'swap-horizontal', navigateTo: '' },
  { name: 'Gift Cards', icon: 'boat', navigateTo: '' },
  { name: 'Reprint Bills', icon: 'swap-horizontal', navigateTo: '' },
  { name: 'Calculator', icon: 'swap-horizontal', navigateTo: '' },
];

/** The counts only number the tiles. */
export const legacyTiles = tiles.map((tile, index) => ({ ...tile, count: index + 1 }));

const captions = {
  customer: { prompt: 'CLICK TO SELECT CUSTOMER', lead: 'YOU WITH' },
  salesPerson: { prompt: 'CLICK TO SELECT SALESPERSON', lead: 'SALES PERSON' },
};

export type PersonRole = keyof typeof captions;

export function personCaption(role: PersonRole, { name, PhoneNumber }: Pick<Person, 'name' | 'PhoneNumber'>) {
  const { prompt, lead } = captions[role];
  if (name) return `${lead}  Mr./Ms. ${name.toUpperCase()}`;
  return PhoneNumber ? `${lead} ${PhoneNumber}` : prompt;
}
