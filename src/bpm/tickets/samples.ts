import { type DemoData, ignore, type Samples } from '@/testing/samples';
import { exampleTicket } from '../../../demo-server/modules/tickets/data';
import { type TicketScreens, ticketScreens } from './screens';

const details = (example: Parameters<typeof exampleTicket>[1]) => (data: DemoData) => {
  const { guid_id, row_id, view } = exampleTicket(data, example);
  return { params: { guid_id, row_id, ticketViewType: view } };
};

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
    BPMTicketDetails: [
      { main: true, params: details('requesterPending') },
      { name: 'visit', params: details('assigneeVisiting') },
      { name: 'resolved', params: details('noNextStatus') },
      { name: 'stationery', params: details('stationeryApproved') },
      { name: 'job-card', params: details('jobCard') },
    ],
    BPMTicketListFilter: { params: { ticketViewType: 'stationary', filterCallBack: ignore } },
    BPMThanq: { main: true, params: { dataSource: { common_name: 'TKT-701', guid_id: '', row_id: 701 } } },
  },
};
