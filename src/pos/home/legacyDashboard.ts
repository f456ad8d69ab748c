import type { HomeTile } from '@/core/homes/TileGroup';
import type { Person } from '@/core/session/posRecords';

type TileRow = [name: string, icon: string, navigateTo?: HomeTile['navigateTo'], params?: object];

const tileRows: TileRow[] = [
  ['POS Sale', 'bicycle', 'POSScan'],
  ['Omni Inventory', 'desktop'],
  ['Omni Orders', 'business', 'POSOrderList', { title: 'Orders', statusId: 1 }],
  ['Customers', 'shuffle', 'POSCustomer'],
  ['Hold Bills', 'apps', 'POSOrderList', { title: 'Hold Bills', statusId: 2 }],
  ['Return', 'alert', 'POSOrderList', { title: 'Returns', statusId: 0 }],
  ['Product Details', 'gift'],
  ['Product Blockchain', 'boat'],
  ['LOS Entry', 'swap-horizontal'],
  ['Gift Cards', 'boat'],
  ['Reprint Bills', 'swap-horizontal'],
  ['Calculator', 'swap-horizontal'],
];

/** The counts only number the tiles. Route parameters go wrapped in `params`. */
export const legacyTiles = tileRows.map(
  ([name, icon, navigateTo = '', params = {}], index): HomeTile => ({
    name,
    icon,
    navigateTo,
    params: { params },
    count: index + 1,
  }),
);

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
