import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type InsightScreens, insightScreens } from './screens';

export const samples: Samples<InsightScreens> = {
  table: insightScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMInsightsResourceList: notBuilt,
    BPMInsightsFilter: notBuilt,
    BPMInsightsChartsTasksFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsTicketsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsVisitsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsLOSFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsUserLoginFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsSalesFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsOnlineSaleFilter: { params: { filterCallBack: ignore } },
    BPMInsightsCountList: notBuilt,
    BPMTopSellingStylesAndSales: notBuilt,
  },
};
