import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type TicketScreens, ticketScreens } from './screens';

export const samples: Samples<TicketScreens> = {
  table: ticketScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMTicketList: [
      { main: true, params: { ticketViewType: 'ticket' } },
      { name: 'stationery', params: { ticketViewType: 'stationary', statusId: 32 } },
      { name: 'job-cards', params: { ticketViewType: 'jobwork', statusId: 10 } },
    ],
    BPMAddTicket: { main: true },
    BPMAddJobCard: { main: true },
    BPMAddTicketCommonList: [
      { name: 'stores', main: true, params: { pageTitle: 'Hierarchy Facility', callbackmethod: ignore } },
      { name: 'priority', params: { pageTitle: 'Ticket Priority', callbackmethod: ignore } },
    ],
    BPMTicketDetails: notBuilt,
    BPMTicketListFilter: { params: { ticketViewType: 'stationary', filterCallBack: ignore } },
    BPMThanq: { main: true, params: { dataSource: { common_name: 'TKT-701', guid_id: '', row_id: 701 } } },
  },
};
