import { storeHomeScreens } from '@/bpm/home/screens';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { sellingScreens } from '../screens';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'desktop', getComponent: sellingScreens.POSHomeNew },
  { name: 'Cart', icon: 'list', getComponent: sellingScreens.POSCheckOut, params: { flag: 'order' } },
  { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.B2BInsightsList },
  // Despite its name, this tab is where a sale starts.
  { name: 'Chat', icon: 'chatbubbles', getComponent: sellingScreens.POSHome },
];

export const POSTabNavigator = () => <AppTypeTabNavigator tabs={tabs} />;
