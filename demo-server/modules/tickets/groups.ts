/*
 * Turns compact rows into the ticket groups that the pickers offer and that raised and seeded
 * tickets refer to. A group's id comes from its position in the rows and its guid from that id, so
 * raising finds a group by guid and seeding by id. The stationery flag decides which list of types
 * a group gets.
 */
import { fixedGuid } from '../../server/random';
import { deliveryForm, equipmentForm } from '../forms/data';
import { type Named, named } from '../organisation/data';

/** What a ticket is about. */
export type TicketGroup = {
  row_id: number;
  guid_id: string;
  name: string;
  isStationery: boolean;
  /** 0 without a form. */
  formId: number;
  subCategories: Named[];
  types: Named[];
};

const repairs = ['Repair', 'Replacement', 'Inspection'];
const orders = ['Regular', 'Urgent'];

/**
 * The order sets the ids: "Electrical" is 1 and "Office supplies" 5. The seed subjects name groups
 * by these numbers, so a new row belongs at the end.
 */
const rows: [name: string, isStationery: boolean, formId: number, subCategories: string[]][] = [
  ['Electrical', false, equipmentForm.id, ['Lights', 'Sockets', 'Sign board']],
  ['Air conditioning', false, equipmentForm.id, ['Not cooling', 'Leaking', 'Noise']],
  ['Furniture and fixtures', false, 0, ['Shelves', 'Trial room', 'Cash counter']],
  ['Computers and network', false, equipmentForm.id, ['Billing computer', 'Printer', 'Internet']],
  ['Office supplies', true, deliveryForm.id, ['Cash desk', 'Back office']],
  ['Bags and wrapping', true, 0, []],
];

export const ticketGroupGuid = (id: number) => fixedGuid('b0a4c8de', id);

export const ticketGroups = rows.map(
  ([name, isStationery, formId, subCategories], index): TicketGroup => ({
    row_id: index + 1,
    guid_id: ticketGroupGuid(index + 1),
    name,
    isStationery,
    formId,
    subCategories: named(subCategories),
    types: named(isStationery ? orders : repairs),
  }),
);

export const priorities = named(['Low', 'Medium', 'High', 'Critical']);
