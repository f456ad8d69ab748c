import { testScreens } from '@/testing/testScreens';
import { B2BDashboardHeader } from './insights/B2BDashboardHeader';
import { B2BOrderDashboard } from './insights/B2BOrderDashboard';
import { B2BManageMenu } from './pages/B2BManageMenu';

// The home stack doesn't register these, so no sample opens them.
testScreens({
  app: 'b2b',
  user: 'manager',
  table: {
    B2BOrderDashboard: () => B2BOrderDashboard,
    B2BDashboardHeader: () => B2BDashboardHeader,
    B2BManageMenu: () => B2BManageMenu,
  },
  screens: {},
});
