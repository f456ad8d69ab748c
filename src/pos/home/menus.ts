import type { HomeTile, TileSection } from '@/core/homes/TileGroup';
import type { DocumentFlag } from '../orders/screens';

const orderList = (name: string, icon: string, flag: DocumentFlag): HomeTile => ({
  name,
  icon,
  navigateTo: 'POSOrderList',
  params: { flag },
});

const orders = orderList('Orders', 'reader-outline', 'order');
const returns = orderList('Returns', 'arrow-undo-outline', 'return');
const omniOrders = orderList('Omni Orders', 'globe-outline', 'omniOrder');
const holdBills = orderList('Hold Bills', 'pause-circle-outline', 'holdBill');

export const homeSections: TileSection[] = [
  {
    title: 'Quick Actions',
    tiles: [
      { name: 'Products', icon: 'shirt-outline', navigateTo: '' },
      { name: 'Customers', icon: 'people-outline', navigateTo: 'POSCustomer', params: {} },
      { name: 'Promotions', icon: 'pricetags-outline', navigateTo: '' },
      { name: 'Loyalty', icon: 'ribbon-outline', navigateTo: '' },
    ],
  },
  {
    title: 'Point of sale',
    tiles: [
      orders,
      returns,
      omniOrders,
      holdBills,
      orderList('Credit Bills', 'card-outline', 'creditBill'),
      { name: 'Tasks', icon: 'checkbox-outline', navigateTo: '' },
      { name: 'Tickets', icon: 'ticket-outline', navigateTo: '' },
      { name: 'LOS', icon: 'trending-down-outline', navigateTo: '' },
    ],
  },
  {
    title: 'Admin',
    tiles: [
      { name: 'Cash Pickup', icon: 'cash-outline', navigateTo: '' },
      { name: 'Z-Report', icon: 'document-text-outline', navigateTo: '' },
    ],
  },
];

// `POSHome` handles these two itself.
export const moreTile: HomeTile = { name: 'More', icon: 'ellipsis-horizontal-outline', navigateTo: '' };
export const customersTile: HomeTile = { name: 'Customers', icon: 'people-outline', navigateTo: '' };

export const options: HomeTile[] = [
  { name: 'Billing', icon: 'receipt-outline', navigateTo: 'POSProductScan' },
  orders,
  returns,
  moreTile,
];

export const moreOptions: HomeTile[] = [
  { name: 'Products', icon: 'shirt-outline', navigateTo: 'SKUSearch', params: { flag: 'ProductDetails' } },
  omniOrders,
  orderList('Omni Returns', 'return-down-back-outline', 'omniReturn'),
  {
    name: 'Discounts',
    icon: 'pricetags-outline',
    navigateTo: 'POSCommonList',
    params: { flag: 'POSPromotionEngines', pageTitle: 'Discounts' },
  },
  customersTile,
  { name: 'Settings', icon: 'settings-outline', navigateTo: 'POSSettings' },
  { name: 'Sync', icon: 'sync', navigateTo: 'POSSync' },
  holdBills,
];
