import { EnumTypes } from '@/core/constants/enums';
import type { HomeTile, TileSection } from '@/core/homes/TileGroup';
import type { VoucherListRequest } from '@/core/navigation/routeTypes';

const { Pending, Picked, Packed, Completed } = EnumTypes.VOUCHER_STATUS_TYPE;
const { voucher_purchase_order, voucher_rtv } = EnumTypes.VOUCHER_TYPE;

const offerType = 105;

/** Opens the pending purchase orders, unless `list` says otherwise. */
export const documentTile = (name: string, icon: string, list: Partial<VoucherListRequest> = {}): HomeTile => ({
  name,
  icon,
  navigateTo: 'B2BVoucherList',
  params: { statusId: Pending, voucherType: voucher_purchase_order, masterType: 1, PType: 'Customer', ...list },
});

/** All but "Returns" list purchase orders; "Shipments" are the completed ones. */
const purchaseTiles = [
  documentTile('Purchase Orders', 'document-text-outline'),
  documentTile('Returns', 'return-down-back-outline', { voucherType: voucher_rtv }),
  documentTile('Payments', 'wallet-outline', { payment: 1, pFlag: 'PaymentPending' }),
  documentTile('Picked', 'basket-outline', { statusId: Picked }),
  documentTile('Packed', 'cube-outline', { statusId: Packed }),
  documentTile('Shipments', 'paper-plane-outline', { statusId: Completed }),
];

export const distributorSections = {
  catalogue: {
    title: 'Catalogue',
    tiles: [
      { name: 'Product Info', icon: 'barcode-outline', navigateTo: 'SKUSearch', params: { flag: 'ProductDetails' } },
      { name: 'Wish List', icon: 'heart-outline', navigateTo: '' },
    ],
  },
  purchase: { title: 'Purchase', tiles: purchaseTiles },
  promotions: {
    title: 'Promotions',
    tiles: [
      {
        name: 'My Offers',
        icon: 'pricetags-outline',
        navigateTo: 'VoucherListMyOffers',
        params: { reference: { statusId: 0, voucherType: offerType, masterType: 2 } },
      },
      { name: 'Gift Cards', icon: 'gift-outline', navigateTo: '' },
    ],
  },
  support: {
    title: 'Support Desk',
    tiles: [
      { name: 'Contact', icon: 'call-outline', navigateTo: 'B2BManageContact' },
      { name: 'Support', icon: 'help-buoy-outline', navigateTo: 'BPMAddTicket' },
    ],
  },
} satisfies Record<string, TileSection>;

export const homeSections: TileSection[] = Object.values(distributorSections);
