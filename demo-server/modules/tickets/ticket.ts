/*
 * Builds tickets and their material lines with every default filled in, for raised and seeded
 * tickets alike. Ids of documents, files and lines derive from the ticket's row id.
 */
import { randomUUID } from 'node:crypto';
import type { TenantScope } from '../../server/module';
import { timeStamp } from '../../server/time';
import { organisationOf, type User } from '../organisation/data';
import type { Material, Ticket } from './types';
import { statusesOf } from './workflow';

export type Raised = Pick<Ticket, 'user' | 'store' | 'title'> & Partial<Ticket>;

/**
 * Takes the first manager of the user's store, or the user when the store has none.
 */
export const managerOf = (scope: TenantScope, user: User) =>
  organisationOf(scope).users.find((one) => one.is_manager && one.store_id === user.store_id) ?? user;

/**
 * The given fields are spread last and override the defaults, even where one is explicitly
 * undefined; leave a key out to get its default. The timeline still opens with the view's first
 * status when another status is given, so a seeded ticket can add its moves after it.
 */
export function newTicket(scope: TenantScope, row_id: number, raised: Raised): Ticket {
  const { view = 'ticket', user, created = timeStamp() } = raised;
  const [status] = statusesOf(view);
  const slots = view === 'ticket' ? ['Quotation', 'Service report'] : [];
  return {
    row_id,
    guid_id: raised.guid_id ?? randomUUID(),
    number: `TKT-${row_id}`,
    view,
    description: '',
    assignee: { user: managerOf(scope, user) },
    status,
    created,
    affectsCustomer: false,
    formValues: [],
    signer: view === 'ticket' ? user : undefined,
    signatureUrl: '',
    timeline: [{ status, comment: 'Ticket raised', user, created }],
    files: [],
    documents: slots.map((name, index) => ({ row_id: row_id * 100 + index + 1, name, created })),
    materials: [],
    ...raised,
  };
}

/** The row id for a ticket's next file or material line. */
export const nextRowId = (ticket: Ticket, rows: readonly { row_id: number }[]) =>
  Math.max(ticket.row_id * 100, ...rows.map(({ row_id }) => row_id)) + 1;

/** Adds a material line; quantities that aren't given are 0. */
export function addMaterial(
  ticket: Ticket,
  { quantities, ...line }: Partial<Omit<Material, 'quantities'>> & { quantities: Partial<Material['quantities']> },
) {
  // Edits go through the quantity names found on the line, so all of them must be present from the
  // start.
  ticket.materials.push({
    row_id: nextRowId(ticket, ticket.materials),
    status: 'Approved',
    notes: '',
    created: timeStamp(),
    ...line,
    quantities: {
      available: 0,
      required: 0,
      issued: 0,
      received: 0,
      consumed: 0,
      extra: 0,
      returned: 0,
      ...quantities,
    },
  });
}
