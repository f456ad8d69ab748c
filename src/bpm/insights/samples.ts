import { periodDates } from '@/core/values/periods';
import { ignore, type Samples } from '@/testing/samples';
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
    BPMInsightsChartsVisits: [{ params: { root: 'Task' } }, { name: 'no-root' }],
    BPMInsightsChartsTasksFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsTicketsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsVisitsFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsLOSFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsUserLoginFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsSalesFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsOnlineSaleFilter: { params: { filterCallBack: ignore } },
    BPMInsightsChartsTasks: { main: true },
    BPMInsightsChartsTickets: [{}, { name: 'jobWork', params: { flag: 'jobWork' } }],
    BPMInsightsChartsOnlineSale: [
      { params: { flag: 'onlineSales' } },
      { name: 'returns', params: { flag: 'onlineReturns' } },
    ],
    BPMInsightsCountList: [
      { name: 'tasks', params: { flag: 'Tasks Status Wise', dataRow: { name_text: 'Pending' } } },
      {
        name: 'sales',
        params: () => ({ flag: 'Sales Store Wise', dataRow: { name_text: 'Sales' }, ...periodDates('Last 7 days') }),
      },
      { name: 'online', params: { flag: 'Online Sale Channel Wise', dataRow: { name_text: 'Dunvale Online' } } },
    ],
    BPMTopSellingStylesAndSales: { params: { flag: 'LWStyles' } },
  },
};
