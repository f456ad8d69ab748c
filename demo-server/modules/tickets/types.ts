import type { EnumTypes } from '../../../src/core/constants/enums';
import type { TicketView } from '../../../src/core/navigation/routeTypes';
import type { Named, Store, User } from '../organisation/data';
import type { TicketGroup } from './groups';
import type { Supply } from './supplies';

export type TicketStatus = keyof typeof EnumTypes.TICKET_STATUS;
export type MaterialStatus = keyof typeof EnumTypes.MAINTENANCE_RAW_STATUS;

type TimelineEntry = { status: TicketStatus; comment: string; user: User; created: string };

export type TicketFile = {
  row_id: number;
  image_url: string;
  /** The MIME type. */
  image_extension: string;
  image_name: string;
  /** Who added it. */
  user: User;
  /** The document slot that holds it, if any. */
  documentId?: number;
};

/** A document that a maintenance ticket collects files for. */
type DocumentSlot = { row_id: number; name: string; created: string };

export type Material = {
  row_id: number;
  /** Missing for a request in free text. */
  supply?: Supply;
  unit?: Named;
  status: MaterialStatus;
  quantities: Record<'available' | 'required' | 'issued' | 'received' | 'consumed' | 'extra' | 'returned', number>;
  /** JSON text, stored as the app sends it. */
  notes: string;
  created: string;
};

export type Ticket = {
  row_id: number;
  guid_id: string;
  number: string;
  view: TicketView;
  title: string;
  description: string;
  store: Store;
  /** The requester. */
  user: User;
  /** A user group is a department. */
  assignee: { user: User } | { group: Named; isIndependent: boolean };
  status: TicketStatus;
  created: string;
  group?: TicketGroup;
  subCategory?: Named;
  type?: Named;
  priority?: Named;
  affectsCustomer: boolean;
  targetDate?: string;
  /** The values of the group's form, as the app sent them. */
  formValues: unknown[];
  /** Whom a job card's work is for. */
  customer?: { name: string; phone: string; email: string };
  /** Who has to sign for the move to Closed. */
  signer?: User;
  signatureUrl: string;
  /** Oldest first; the first entry has the status on raising. */
  timeline: [TimelineEntry, ...TimelineEntry[]];
  files: TicketFile[];
  documents: DocumentSlot[];
  materials: Material[];
};
