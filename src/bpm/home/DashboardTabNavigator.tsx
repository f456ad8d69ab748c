/*
 * Builds the store app's five tabs, the first of which depends on the link in the route. The other
 * four are the same for every link.
 */
import { chatScreens } from '@/chat/screens';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import type { ScreenProps } from '@/core/navigation/navigation';
import { storeHomeScreens } from './screens';

/**
 * Each value is a function that gives the component when called, so the summaries module is
 * required only once its tab needs it. The key type admits undefined, which lets a missing link be
 * looked up too.
 */
const dashboards = new Map<string | undefined, AppTab['getComponent']>([
  [
    'Inventory Dashboard',
    () =>
      (require('./summaries/SummaryDashboards') as typeof import('./summaries/SummaryDashboards')).InventoryDashboard,
  ],
  ['Box Dashboard', storeHomeScreens.BoxDashboard],
  ['Lomba Dashboard', storeHomeScreens.LombaHome],
]);

/** Also rendered outside a navigator's screen, where there is no route. */
export function DashboardTabNavigator({ route }: Partial<ScreenProps<'DashboardTabNavigator'>>) {
  // A link that is missing or not in the map leads to the ordinary home.
  const dashboard = dashboards.get(route?.params?.link) ?? storeHomeScreens.BPMHome;
  return (
    <AppTypeTabNavigator
      tabs={[
        { name: 'Dashboard', icon: 'desktop', getComponent: dashboard },
        { name: 'Tasks', icon: 'list', getComponent: storeHomeScreens.BPMStore },
        { name: 'Manage', icon: 'person', getComponent: storeHomeScreens.BPMAdmin },
        { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.BPMInsightsList },
        { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
      ]}
    />
  );
}
