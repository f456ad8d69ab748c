import { shopScreens } from '@/b2b/screens';
import { storeHomeScreens } from '@/bpm/home/screens';
import { chatScreens } from '@/chat/screens';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { homeSections } from './tiles';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'list', getComponent: () => FieldSalesHome },
  { name: 'Shop', icon: 'list', getComponent: shopScreens.EcomHome },
  { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.B2BInsightsList },
  { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
];

export const FieldSalesTabNavigation = () => <AppTypeTabNavigator tabs={tabs} />;

const FieldSalesHome = () => <TileMenuHome title="FieldSales Management" sections={homeSections} />;
