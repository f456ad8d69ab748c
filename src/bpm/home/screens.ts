import type { ScreenTable } from '@/core/navigation/navigation';
import type { OpeningPeriod } from '@/core/navigation/routeTypes';

/** An entry of the create-task menus; its name or category decides what comes next. */
type MenuEntry = { name: string; category?: string };

export type StoreHomeScreens = {
  /** The main dashboard, also known as `NewDashboard`. */
  BPMHome: undefined;
  /** The Manage tab on its own. */
  BPMAdmin: undefined;
  /** The Tasks tab on its own. */
  BPMStore: OpeningPeriod | undefined;
  /** Home of store operations; `link` names another dashboard, such as "Box Dashboard". */
  DashboardTabNavigator: { link?: string } | undefined;
  /** An announcement, news item or message. */
  BPMDashboardMessages: {
    /** 1 announcement, 2 news, 3 message */
    dataRow: { message_as: number };
    /** What `newsmodeUrl` is: 1 the address of a PDF, 2 of a page or picture, 3 HTML text */
    newsmode: number;
    newsmodeUrl: string;
    previewType?: 'pdf' | 'web' | 'html';
  };
  BPMNotifications: undefined;
  BPMAdminAdminDesk: { pageTitle?: string } | undefined;
  BPMAdminCreateTaskCommonList: { dataRow: MenuEntry };
  BPMAdminCreateTaskProcessList: undefined;
  /** From a kind of insight by dimension to one store, user or region. */
  BPMInsightsCommonList:
    | {
        category?: string;
        type?: number;
        pageTitle?: string;
        flag?: string;
        root?: string;
      }
    | undefined;
  /** The Insights tab on its own. */
  BPMInsightsList: undefined;
  /** The same for distributors, field sales, the warehouse and the till. */
  B2BInsightsList: undefined;
  /** Sample earnings. */
  DriverEarning: undefined;
  NewDashboard: undefined;
  BoxDashboard: undefined;
  LombaHome: undefined;
  /** Task categories, level by level. */
  BPMAllBPM: { flag: string; type?: number };
};

export const storeHomeScreens: ScreenTable<StoreHomeScreens> = {
  BPMHome: () => (require('./dashboard/Dashboard') as typeof import('./dashboard/Dashboard')).Dashboard,
  BPMAdmin: () => (require('./menus/Manage') as typeof import('./menus/Manage')).Manage,
  BPMStore: () => (require('./statusCounts/Tasks') as typeof import('./statusCounts/Tasks')).Tasks,
  DashboardTabNavigator: () =>
    (require('./DashboardTabNavigator') as typeof import('./DashboardTabNavigator')).DashboardTabNavigator,
  BPMDashboardMessages: () =>
    (require('./dashboard/DashboardMessage') as typeof import('./dashboard/DashboardMessage')).DashboardMessage,
  BPMNotifications: () => (require('./alerts/Notifications') as typeof import('./alerts/Notifications')).Notifications,
  BPMAdminAdminDesk: () => (require('./menus/AdminMenus') as typeof import('./menus/AdminMenus')).AdminDesk,
  BPMAdminCreateTaskCommonList: () =>
    (require('./menus/AdminMenus') as typeof import('./menus/AdminMenus')).CreateTaskMenu,
  BPMAdminCreateTaskProcessList: () =>
    (require('./menus/AdminMenus') as typeof import('./menus/AdminMenus')).ProcessList,
  BPMInsightsCommonList: () =>
    (require('./categories/CategoryBrowser') as typeof import('./categories/CategoryBrowser')).CategoryBrowser,
  BPMInsightsList: () => (require('./insights/Insights') as typeof import('./insights/Insights')).Insights,
  B2BInsightsList: () =>
    (require('./insights/B2BInsightsList') as typeof import('./insights/B2BInsightsList')).B2BInsightsList,
  DriverEarning: () => (require('./earnings/DriverEarning') as typeof import('./earnings/DriverEarning')).DriverEarning,
  NewDashboard: () => (require('./dashboard/Dashboard') as typeof import('./dashboard/Dashboard')).Dashboard,
  BoxDashboard: () =>
    (require('./summaries/SummaryDashboards') as typeof import('./summaries/SummaryDashboards')).BoxDashboard,
  LombaHome: () => (require('./summaries/LombaHome') as typeof import('./summaries/LombaHome')).LombaHome,
  BPMAllBPM: () =>
    (require('./categories/TaskCategories') as typeof import('./categories/TaskCategories')).TaskCategories,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StoreHomeScreens {}
  }
}
