import type { ScreenName } from '@/core/navigation/navigation';

const homeRoutes = new Map<string, ScreenName>([
  ['single', 'HomeForWebSingle'],
  ['multi', 'HomeForWebMulti'],
  ['multibottom', 'HomeForWebMulti'],
  ['bpm', 'DashboardTabNavigator'],
  ['b2b', 'B2BTabNavigation'],
  ['fieldsales', 'FieldSalesTabNavigation'],
  ['wms', 'WMSTabNavigation'],
  ['pos', 'POSTabNavigator'],
  ['production', 'PROUserActions'],
]);

/** The first screen for an app type, '' when the app has no home for it. */
export function homeRouteOf(appType: string): ScreenName | '' {
  return homeRoutes.get(appType.trim().toLowerCase()) ?? '';
}
