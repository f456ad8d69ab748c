import { QOVStringConsts } from '@/core/constants/enums';

const { ticket, JobCard } = QOVStringConsts;

type ViewSettings = {
  title: string;
  losFilterType?: number;
  /** The parameter that selects the filter's statuses. */
  statusPath: string | number;
  /** The id of the filter's "All" row, where it has one. */
  allStatusId?: number;
  add: { title: string; screen: 'BPMAddTicket' | 'BPMAddJobCard' };
};

const addTicket = { title: 'Add a New Ticket', screen: 'BPMAddTicket' } as const;

const maintenance: ViewSettings = { title: 'Ticket', statusPath: ticket, allStatusId: 0, add: addTicket };

const otherViews: Record<string, ViewSettings> = {
  stationary: {
    title: 'Stationary Ticket',
    losFilterType: 1,
    statusPath: `${ticket}/1`,
    allStatusId: -1,
    add: addTicket,
  },
  jobwork: {
    title: 'Job Card',
    losFilterType: JobCard,
    statusPath: ticket,
    add: { title: 'Add a Job Card', screen: 'BPMAddJobCard' },
  },
};

/** How the list and its filter differ by `ticketViewType`. Without one they show maintenance tickets. */
export const viewSettings = (view = '') => otherViews[view] ?? maintenance;
