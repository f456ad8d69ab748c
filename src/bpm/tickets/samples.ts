import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type TicketScreens, ticketScreens } from './screens';

export const samples: Samples<TicketScreens> = {
  table: ticketScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMAddTicketCommonList: [
      { name: 'stores', main: true, params: { pageTitle: 'Hierarchy Facility', callbackmethod: ignore } },
      { name: 'priority', params: { pageTitle: 'Ticket Priority', callbackmethod: ignore } },
    ],
    BPMTicketDetails: notBuilt,
    BPMTicketListFilter: notBuilt,
    BPMThanq: notBuilt,
  },
};
