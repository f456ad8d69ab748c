import { shopScreens } from '@/b2b/screens';
import { storeHomeScreens } from '@/bpm/home/screens';
import { chatScreens } from '@/chat/screens';
import { useFocus } from '@/core/focus/useFocus';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { clearVisitInProgress } from '../visits/record';
import { homeSections } from './tiles';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'list', getComponent: () => FieldSalesHome },
  { name: 'Shop', icon: 'list', getComponent: shopScreens.EcomHome },
  { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.B2BInsightsList },
  { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
];

export function FieldSalesTabNavigation() {
  // An order that starts from here belongs to no visit.
  useFocus(clearVisitInProgress);
  return <AppTypeTabNavigator tabs={tabs} />;
}

const FieldSalesHome = () => <TileMenuHome title="FieldSales Management" sections={homeSections} />;
