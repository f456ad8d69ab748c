import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod, PickerRequest, TicketView } from '@/core/navigation/routeTypes';

/** A new ticket may have been raised without a view; it then behaves as none of the three kinds. */
type TicketRef = { guid_id: string; row_id: number; ticketViewType?: TicketView | '' };

export type TicketScreens = {
  /** Tickets, stationery requests or job cards. */
  BPMTicketList:
    | (OpeningPeriod & {
        ticketViewType?: TicketView | '';
        flag?: 'FromDashboard';
        /** False: the tickets of the user's team. */
        isMainUser?: boolean;
        /** "toBeResolved": those that wait for the user. */
        type?: string;
        statusId?: number;
      })
    | undefined;
  /** Pick a ticket's status, priority, assignee, store or category; `pageTitle` is the key. */
  BPMAddTicketCommonList: PickerRequest & {
    currentStatusId?: number;
    voucherId?: number;
    ticket_guid?: string;
    /** 1 user, 2 user group */
    ticketAssignTypeId?: number;
    ticketViewType?: string;
    predefinedTicketId?: number;
    subCategoryId?: number;
  };
  BPMTicketDetails: { params?: Partial<TicketRef> };
  BPMTicketListFilter: FilterRequest & { ticketViewType?: TicketView | '' };
  BPMAddTicket: { ticketViewType?: TicketView | '' } | undefined;
  /** The new ticket's number. */
  BPMThanq: { dataSource: { common_name: string; guid_id: string; row_id: number }; ticketViewType?: TicketView | '' };
  BPMAddJobCard: undefined;
};

export const ticketScreens: ScreenTable<TicketScreens> = {
  BPMTicketList: () => (require('./list/TicketList') as typeof import('./list/TicketList')).TicketList,
  BPMAddTicketCommonList: () => (require('./pickers') as typeof import('./pickers')).TicketPicker,
  BPMTicketDetails: () =>
    (require('./details/TicketDetails') as typeof import('./details/TicketDetails')).TicketDetails,
  BPMTicketListFilter: () => (require('./list/filters') as typeof import('./list/filters')).TicketFilter,
  BPMAddTicket: () => (require('./raise/AddTicket') as typeof import('./raise/AddTicket')).AddTicket,
  BPMThanq: () => (require('./raise/TicketRaised') as typeof import('./raise/TicketRaised')).TicketRaised,
  BPMAddJobCard: () => (require('./raise/AddJobCard') as typeof import('./raise/AddJobCard')).AddJobCard,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TicketScreens {}
  }
}
