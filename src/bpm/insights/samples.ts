import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type InsightScreens, insightScreens } from './screens';

export const samples: Samples<InsightScreens> = {
  table: insightScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMInsightsResourceList: [
      { name: 'processes', params: { params: { dataRow: { type: 1203, name: 'Processes' } } } },
      { name: 'users', params: { params: { dataRow: { type: 67, name: 'Users' } } } },
      { name: 'no-category' },
    ],
    BPMInsightsFilter: { params: { lombaToken: '', filterCallBack: ignore } },
    BPMInsightsChartsTasksFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsTicketsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsVisitsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsLOSFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsUserLoginFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsSalesFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsOnlineSaleFilter: { params: { filterCallBack: ignore } },
    BPMInsightsCountList: notBuilt,
    BPMTopSellingStylesAndSales: { params: { flag: 'LWStyles' } },
  },
};
