/*
 * Makes up demo tickets that look as if people had worked on them. seededTicket picks a subject
 * for the view, creates the ticket through newTicket, and replays the moves that lead to the
 * wanted status. The last move then decides the state of the material lines, and a maintenance
 * ticket also gets files. The timeline has to be filled before the files, because its length shows
 * whether work has begun.
 */
import dayjs from 'dayjs';
import type { TicketView } from '../../../src/core/navigation/routeTypes';
import { here } from '../../server/http';
import { byId } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { Random } from '../../server/random';
import { timeStamp } from '../../server/time';
import { storeOf, type User } from '../organisation/data';
import { priorities, ticketGroups } from './groups';
import { suppliesOf, units } from './supplies';
import { addMaterial, newTicket, nextRowId } from './ticket';
import type { MaterialStatus, Ticket, TicketStatus } from './types';

/**
 * The group id is a position in the group rows, counted from 1; 0 finds no group, as job cards
 * need. A supply id is the category's id times 100 plus a position, so 301 is the first electrical
 * item, the LED tube.
 */
type Subject = [title: string, description: string, groupId: number, supplyIds: number[]];

const subjects: Record<TicketView, Subject[]> = {
  ticket: [
    ['Light over the cash desk flickers', 'It started on Monday and is worse in the evening.', 1, [301, 304]],
    ['Air conditioning drips on the sales floor', 'Water collects next to the denim table.', 2, [404, 405]],
    ['Trial room door does not close', 'The upper hinge of the second door is loose.', 3, [401, 406]],
    ['Printer takes no paper', 'The receipt printer jams on every second bill.', 4, [101, 303]],
  ],
  stationary: [
    ['Receipt rolls and price tags', 'Enough for the coming month.', 5, [101, 102]],
    ['Paper and files', 'For the back office.', 5, [103, 104]],
    ['Carry bags', 'The medium size runs out this week.', 6, [201, 202]],
    ['Gift wrapping', 'For the festive season.', 6, [204, 205]],
  ],
  jobwork: [
    ['Shorten trousers', 'By 3 cm; keep the original hem.', 0, []],
    ['Take in a jacket', 'Both side seams, as pinned.', 0, []],
    ['Replace a zip', 'Same colour, metal.', 0, []],
  ],
};

/**
 * An hoursAgo of 0 raises the ticket now, whatever the time of day.
 */
export type Seed = { view: TicketView; status: TicketStatus; user: User; assignee: User; hoursAgo: number };

/** The moves that led to a status, each with its comment and what it did to the material lines. */
const histories: Record<TicketView, [TicketStatus, comment: string, lines?: MaterialStatus][]> = {
  ticket: [
    ['Visit_Scheduled', 'The technician comes tomorrow morning.', 'Approved'],
    ['Materials_Request', 'Two parts have to be replaced.', 'Approved'],
    ['Material_Dispatched', 'Sent with the morning van.', 'MaterialDispatched'],
    ['WorkInProgress', 'The parts have arrived.', 'MaterialReceived'],
    ['Closed', 'Works again, thank you.#rating#4', 'MaterialReceived'],
  ],
  stationary: [
    ['Stationary_Approved', 'Approved as requested.', 'Approved'],
    ['Stationary_Dispatched', 'Sent with the morning van.', 'MaterialDispatched'],
    ['Closed', 'All received.#rating#0', 'MaterialReceived'],
  ],
  jobwork: [['Closed', 'Collected by the customer.#rating#0']],
};

/** That many hours ago or somewhat earlier: nobody raises a ticket at night, or at the same minute as the others. */
function inOpeningHours(hoursAgo: number, row_id: number) {
  // The row id spreads the minutes: for 5 hours and ticket 4, 68 % 60 adds 8, so the ticket is 308
  // minutes old.
  const time = dayjs().subtract(hoursAgo * 60 + ((row_id * 17) % 60), 'minute');
  // Times from midnight until 9 move back 12 hours, so 03:00 becomes 15:00 on the day before.
  return time.hour() < 9 ? time.subtract(12, 'hour') : time;
}

/** A ticket with the history, files and material lines that its status implies. */
export function seededTicket(scope: TenantScope, random: Random, row_id: number, seed: Seed) {
  const { view, status, user, assignee } = seed;
  const [title, description, groupId, supplyIds] = random.pick(subjects[view]);
  const raisedAt = seed.hoursAgo ? inOpeningHours(seed.hoursAgo, row_id) : dayjs();
  const group = byId(ticketGroups, groupId);
  const ticket = newTicket(scope, row_id, {
    guid_id: random.guid(),
    view,
    title,
    description,
    store: storeOf(scope, user),
    user,
    assignee: { user: assignee },
    status,
    created: timeStamp(raisedAt),
    group,
    type: group?.types[0],
    priority: group && random.pick(priorities),
    affectsCustomer: view === 'ticket' && random.pick([true, false]),
    customer: view === 'jobwork' ? { name: 'Anita Desai', phone: '9845012345', email: '' } : undefined,
  });

  // Keeps the history up to and including the wanted status: "Materials_Request" is at index 1, so
  // two moves remain. For a status that isn't in the history, findIndex gives -1 and the slice is
  // empty.
  const moves = histories[view].slice(0, histories[view].findIndex(([reached]) => reached === status) + 1);
  // A status outside the history that isn't the starting one, such as "Onhold", still needs a
  // timeline entry and gets a single move without a comment. The slice is a copy, so this push
  // leaves the shared history alone.
  if (moves.length === 0 && status !== ticket.timeline[0].status) moves.push([status, '']);
  for (const [step, [reached, comment]] of moves.entries()) {
    // The moves follow one another hourly, the first an hour after raising, which keeps the
    // timeline oldest first.
    const created = timeStamp(raisedAt.add(step + 1, 'hour'));
    // The requester closes a ticket; all other moves are the assignee's.
    ticket.timeline.push({ status: reached, comment, user: reached === 'Closed' ? user : assignee, created });
  }

  // Stationery lines exist from the start, so they are "Approved" even before any move. A
  // maintenance ticket without moves gets no lines.
  const lineStatus = moves.at(-1)?.[2] ?? (view === 'stationary' ? 'Approved' : undefined);
  if (lineStatus) seedMaterials(scope, ticket, supplyIds, lineStatus);
  if (view !== 'stationary' && moves.length > 0) ticket.targetDate = timeStamp(raisedAt.add(2, 'day'));
  if (view === 'ticket') seedFiles(ticket, assignee);
  return ticket;
}

function seedMaterials(scope: TenantScope, ticket: Ticket, supplyIds: number[], status: MaterialStatus) {
  const { user, created } = ticket;
  // Notes are stored as JSON text with the requester as the author of the comment.
  const notesOf = (notes: string) =>
    JSON.stringify({ notes, comments: [{ id: user.row_id, name: user.name, comment: notes }] });
  for (const [index, id] of supplyIds.entries()) {
    // The amounts differ by line: the first needs 2, the second 5.
    const required = 2 + index * 3;
    addMaterial(ticket, {
      supply: byId(suppliesOf(scope), id),
      unit: units[0],
      status,
      quantities: {
        required,
        issued: status === 'Approved' ? 0 : required,
        received: status === 'MaterialReceived' ? required : 0,
      },
      notes: notesOf(''),
      created,
    });
  }
  // At these two steps the ticket also shows a line that still waits for approval, in free text
  // and thus without a supply.
  if (ticket.status === 'Materials_Request' || ticket.status === 'Stationary_Approved') {
    const notes = notesOf('Cable ties, 200 mm, white');
    addMaterial(ticket, { status: 'WaitingForApproval', quantities: { required: 10 }, notes, created });
  }
}

function seedFiles(ticket: Ticket, assignee: User) {
  const add = (image_name: string, image_extension: string, user: User, documentId?: number) =>
    ticket.files.push({
      row_id: nextRowId(ticket, ticket.files),
      image_url: `${here}/files/${image_name}`,
      image_extension,
      image_name,
      user,
      documentId,
    });
  add('window-spring.jpg', 'image/jpeg', ticket.user);
  // More than one timeline entry means that work has begun. The assignee's file then goes into the
  // first document slot, the quotation.
  if (ticket.timeline.length > 1) add('fire-safety.pdf', 'application/pdf', assignee, ticket.documents[0]?.row_id);
}
