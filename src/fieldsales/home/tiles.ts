import { distributorSections, documentTile } from '@/b2b/public';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import type { HomeTile, TileSection } from '@/core/homes/TileGroup';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE, USER_TYPE } = EnumTypes;
const { purchase, promotions, catalogue, support } = distributorSections;

const recordTile = (name: string, icon: string, voucherType: number, flag: 'visit' | 'attendance'): HomeTile => ({
  name,
  icon,
  navigateTo: 'FieldSalesVisitAttendanceList',
  params: { statusId: VOUCHER_STATUS_TYPE.Pending, voucherType, masterType: 2, flag },
});

const visits = recordTile('Visits', 'location-outline', QOVStringConsts.UserFieldVisit, 'visit');
const attendance = recordTile('Attendance', 'time-outline', QOVStringConsts.UserFieldAttendance, 'attendance');
const clients: HomeTile = {
  name: 'Clients',
  icon: 'people-outline',
  navigateTo: 'FieldSalesClientList',
  params: { voucherType: VOUCHER_TYPE.Company, masterType: 2 },
};
const shop: HomeTile = {
  name: 'Shop',
  icon: 'storefront-outline',
  navigateTo: 'EcomHome',
  params: { showBackBtn: true },
};

const purchaseWith = (...tiles: HomeTile[]) => ({ ...purchase, tiles: [...purchase.tiles, ...tiles] });

const fieldUserTypes: unknown[] = [USER_TYPE['Sales Person'], USER_TYPE.Brand_User];
const forFieldUsers = (userType: number | undefined, tile: HomeTile) =>
  fieldUserTypes.includes(userType) ? [tile] : [];

export const homeSections: TileSection[] = [
  purchaseWith(visits, clients, shop, attendance),
  promotions,
  catalogue,
  support,
];

/** Sales people and brand users get "Attendance" twice. */
export const manageSections = (userType: number | undefined): TileSection[] => [
  purchaseWith(visits, ...forFieldUsers(userType, attendance), clients, shop, attendance),
  promotions,
  { ...catalogue, tiles: [{ name: 'Catalogue', icon: 'albums-outline', navigateTo: '' }, ...catalogue.tiles] },
  { ...support, tiles: support.tiles.filter(({ name }) => name === 'Contact'), columns: 5 },
];

export const dashboardTiles = (userType: number | undefined): HomeTile[] => [
  clients,
  documentTile('Orders', 'document-text-outline'),
  documentTile('Returns', 'return-down-back-outline', { voucherType: VOUCHER_TYPE.voucher_rtv }),
  ...forFieldUsers(userType, {
    ...attendance,
    navigateTo: 'FieldSalesVisitAndAttendanceAdd',
    params: { flag: 'attendance' },
  }),
  shop,
];
