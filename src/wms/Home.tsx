import { shopScreens } from '@/b2b/screens';
import { chatScreens } from '@/chat/screens';
import { EnumTypes } from '@/core/constants/enums';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import type { HomeTile } from '@/core/homes/TileGroup';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { comingSoon } from '@/core/navigation/placeholder';
import { warehouseScreens } from './screens';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'desktop', getComponent: warehouseScreens.WMSHome },
  { name: 'Fulfillment', icon: 'file-tray-full', getComponent: comingSoon },
  { name: 'Insights', icon: 'bar-chart', getComponent: shopScreens.B2BInsightsList },
  { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
];

export const WMSTabNavigation = () => <AppTypeTabNavigator tabs={tabs} />;

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE } = EnumTypes;

/** Opens the pending documents of a type. */
const documents = (name: string, icon: string, voucherType: number): HomeTile => ({
  name,
  icon,
  navigateTo: 'WMSVoucherList',
  params: { voucherType, masterType: 1, statusId: VOUCHER_STATUS_TYPE.Pending },
});

const tiles = [
  documents('Purchase Indent', 'document-text-outline', VOUCHER_TYPE.voucher_purchase_indent),
  documents('Purchase Order', 'cart-outline', VOUCHER_TYPE.voucher_purchase_order),
  documents('Sale Order', 'pricetag-outline', VOUCHER_TYPE.voucher_sales_order),
  documents('Pick', 'basket-outline', VOUCHER_TYPE.voucher_pick),
  documents('Pack', 'cube-outline', VOUCHER_TYPE.voucher_pack),
  documents('Ship', 'paper-plane-outline', VOUCHER_TYPE.voucher_shipment),
  documents('GRN', 'download-outline', VOUCHER_TYPE.voucher_GRN),
  documents('Putaway', 'layers-outline', VOUCHER_TYPE.voucher_putaway),
  documents('Stock Audit', 'clipboard-outline', VOUCHER_TYPE.voucher_cycle_count),
];

const sections = ['Inwards', 'OutWards', 'Purchases', 'Sales'].map((title) => ({ title, tiles }));

export const WMSHome = () => <TileMenuHome title="Warehouse Management" sections={sections} showBell />;
