import type { ScreenTable } from '@/core/navigation';
import type { OpeningPeriod } from '@/core/routeTypes';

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
  BPMHome: () => require('./Dashboard').Dashboard,
  BPMAdmin: () => require('./Manage').Manage,
  BPMStore: () => require('./Tasks').Tasks,
  DashboardTabNavigator: () => require('./Tabs').DashboardTabNavigator,
  BPMDashboardMessages: () => require('./DashboardMessage').DashboardMessage,
  BPMNotifications: () => require('./Notifications').Notifications,
  BPMAdminAdminDesk: () => require('./AdminMenus').AdminDesk,
  BPMAdminCreateTaskCommonList: () => require('./AdminMenus').CreateTaskMenu,
  BPMAdminCreateTaskProcessList: () => require('./AdminMenus').ProcessList,
  BPMInsightsCommonList: () => require('./CategoryBrowser').CategoryBrowser,
  BPMInsightsList: () => require('./Insights').Insights,
  NewDashboard: () => require('./Dashboard').Dashboard,
  BoxDashboard: () => require('./SummaryDashboards').BoxDashboard,
  LombaHome: () => require('./LombaHome').LombaHome,
  BPMAllBPM: () => require('./TaskCategories').TaskCategories,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends StoreHomeScreens {}
  }
}
