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
  NewDashboard: undefined;
  BoxDashboard: undefined;
  LombaHome: undefined;
  /** Task categories, level by level. */
  BPMAllBPM: { flag: string; type?: number };
};

export const storeHomeScreens: ScreenTable<StoreHomeScreens> = {
  BPMHome: () => require('./dashboard/Dashboard').Dashboard,
  BPMAdmin: () => require('./menus/Manage').Manage,
  BPMStore: () => require('./statusCounts/Tasks').Tasks,
  DashboardTabNavigator: () => require('./DashboardTabNavigator').DashboardTabNavigator,
  BPMDashboardMessages: () => require('./dashboard/DashboardMessage').DashboardMessage,
  BPMNotifications: () => require('./alerts/Notifications').Notifications,
  BPMAdminAdminDesk: () => require('./menus/AdminMenus').AdminDesk,
  BPMAdminCreateTaskCommonList: () => require('./menus/AdminMenus').CreateTaskMenu,
  BPMAdminCreateTaskProcessList: () => require('./menus/AdminMenus').ProcessList,
  BPMInsightsCommonList: () => require('./categories/CategoryBrowser').CategoryBrowser,
  BPMInsightsList: () => require('./insights/Insights').Insights,
  NewDashboard: () => require('./dashboard/Dashboard').Dashboard,
  BoxDashboard: () => require('./summaries/SummaryDashboards').BoxDashboard,
  LombaHome: () => require('./summaries/LombaHome').LombaHome,
  BPMAllBPM: () => require('./categories/TaskCategories').TaskCategories,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StoreHomeScreens {}
  }
}
