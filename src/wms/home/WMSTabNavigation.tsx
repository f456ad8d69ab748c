import { storeHomeScreens } from '@/bpm/home/screens';
import { chatScreens } from '@/chat/screens';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { warehouseScreens } from '../screens';
import { documentTiles } from './tiles';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'desktop', getComponent: warehouseScreens.WMSHome },
  {
    name: 'Fulfillment',
    icon: 'file-tray-full',
    getComponent: () =>
      (require('../fulfillment/Fulfillment') as typeof import('../fulfillment/Fulfillment')).Fulfillment,
  },
  { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.B2BInsightsList },
  { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
];

export const WMSTabNavigation = () => <AppTypeTabNavigator tabs={tabs} />;

const sections = ['Inwards', 'OutWards', 'Purchases', 'Sales'].map((title) => ({ title, tiles: documentTiles }));

export const WMSHome = () => <TileMenuHome title="Warehouse Management" sections={sections} showBell />;
