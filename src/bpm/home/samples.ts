import { EnumTypes } from '@/core/constants/enums';
import type { Samples } from '@/testing/samples';
import { type StoreHomeScreens, storeHomeScreens } from './screens';

export const samples: Samples<StoreHomeScreens> = {
  table: storeHomeScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    DashboardTabNavigator: [
      { tab: 'Dashboard', main: true },
      { tab: 'Tasks', main: true },
      { tab: 'Manage', main: true },
      { tab: 'Insights', main: true },
      { tab: 'Chat' },
      { name: 'staff', user: 'staff' },
      { name: 'inventory', params: { link: 'Inventory Dashboard' } },
    ],
    BPMDashboardMessages: { params: { dataRow: { message_as: 1 }, newsmode: 3, newsmodeUrl: '<p>Open on Sunday</p>' } },
    BPMNotifications: { main: true },
    BPMAdminCreateTaskCommonList: { params: { dataRow: { name: 'Create Task' } } },
    BPMAllBPM: [
      { params: { flag: 'All Tasks' } },
      { name: 'stores', params: { flag: 'Stores', type: EnumTypes.MOBILE_CATEGORY_TYPE.store } },
    ],
  },
};
