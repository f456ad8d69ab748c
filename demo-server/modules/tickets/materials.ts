/*
 * Serves the material lines of a ticket, from a request in free text to goods received. The
 * operations look up the ticket or line first and then change that object in place, with no step
 * that writes it back. A waiting line becomes approved or gets a new SKU, dispatchMaterials sends
 * it off, and an edit with a received quantity completes it.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { ticketByGuid, ticketsOf } from './data';
import { suppliesOf, supplyCategories, units } from './supplies';
import { addMaterial } from './ticket';
import type { Material, Ticket } from './types';

const { MAINTENANCE_RAW_STATUS } = EnumTypes;

export const materialOperations: Operations = {
  get_requirements_for_ticket_by_guid: (request) => ({
    data: ticketByGuid(request, request.parameter).materials.map(materialRow),
  }),

  // One operation covers three actions: a row_id of 0 inserts, remove_item set to true removes,
  // and anything else updates.
  insert_or_update_or_remove_ticket_raw_material(request) {
    const ticket = ticketByGuid(request, request.text('ticket_guid'));
    if (!request.number('row_id')) insert(ticket, request);
    else if (request.body.remove_item === true) remove(ticket, request);
    else update(lineOf(ticket.materials, request), request);
    return {};
  },

  approve_requested_raw_material(request) {
    const line = lineOf(ticketByGuid(request, request.text('ticket_guid')).materials, request);
    line.status = 'AddedToMasters';
    line.notes = request.text('notes');
    return {};
  },

  /** Creates an SKU and puts it on the line that requested it. */
  insert_simple_sku(request) {
    // The request names no ticket, so the line is sought among the lines of all tickets that
    // ticketsOf gives. Line ids build on the ticket's id, such as 1201 for the first line of
    // ticket 12.
    const line = lineOf(
      ticketsOf(request).flatMap(({ materials }) => materials),
      request,
    );
    const supplies = suppliesOf(request);
    const code = request.text('sku') || refuse('The SKU needs a code');
    if (supplies.some((supply) => supply.code === code)) refuse(`${code} exists already`);
    // The new id follows the highest one in any category: after the initial supplies, which end at
    // 406, it is 407 even for stationery. A refusal while the object is built leaves the line as
    // it was.
    line.supply = {
      row_id: Math.max(...supplies.map(({ row_id }) => row_id)) + 1,
      code,
      name: request.text('name') || refuse('The SKU needs a name'),
      category: byId(supplyCategories, request.number('category_row_id')) ?? refuse('The SKU needs a category'),
    };
    supplies.push(line.supply);
    line.unit = unitOf(request) ?? line.unit;
    line.status = 'AddedToMasters';
    return {};
  },
};

/** Sends off the approved lines; one without an issued quantity goes in full. */
export function dispatchMaterials({ materials }: Ticket) {
  for (const line of materials.filter(({ status }) => status === 'Approved' || status === 'AddedToMasters')) {
    line.status = 'MaterialDispatched';
    // An issued quantity of 0 counts as not given: 5 required and 0 issued becomes 5 issued, while
    // 3 issued stays 3.
    line.quantities.issued ||= line.quantities.required;
  }
}

function insert(ticket: Ticket, request: BackendRequest) {
  // A line that waits for approval has no SKU yet; any other line must name an existing one.
  const isRequest = request.number('status_id') === MAINTENANCE_RAW_STATUS.WaitingForApproval;
  addMaterial(ticket, {
    status: isRequest ? 'WaitingForApproval' : 'Approved',
    supply: isRequest
      ? undefined
      : (byId(suppliesOf(request), request.number('sku_row_id')) ?? refuse('There is no such SKU')),
    unit: unitOf(request),
    quantities: { required: quantity(request, 'required'), available: quantity(request, 'available') },
    notes: request.text('notes'),
  });
}

function update(line: Material, request: BackendRequest) {
  // The names come from the line itself, which works because addMaterial gives each line the full
  // set. All values are checked before the line changes, so one bad quantity leaves the old ones
  // in place.
  const quantities = Object.keys(line.quantities).map((name) => [name, quantity(request, name)]);
  line.quantities = Object.fromEntries(quantities);
  line.unit = unitOf(request);
  if (line.status === 'MaterialDispatched' && line.quantities.received > 0) line.status = 'MaterialReceived';
}

/** A request stays on the ticket as rejected; any other line is deleted. */
function remove(ticket: Ticket, request: BackendRequest) {
  const line = lineOf(ticket.materials, request);
  line.notes = request.text('notes');
  if (line.status === 'WaitingForApproval') line.status = 'Rejected';
  else ticket.materials = ticket.materials.filter((other) => other !== line);
}

const lineOf = (lines: Material[], request: BackendRequest) =>
  byId(lines, request.number('row_id')) ?? refuse('There is no such item');

const unitOf = (request: BackendRequest) => byId(units, request.number('uom_row_id'));

function quantity(request: BackendRequest, name: string) {
  // Empty text counts as 0. Text that isn't a number becomes NaN, which fails the comparison and
  // is refused like a negative value.
  const value = Number(request.text(`${name}_quantity`));
  return value >= 0 ? value : refuse(`The ${name} quantity is not valid`);
}

/**
 * Each quantity goes out under the name that an edit reads back, such as issued_quantity. A
 * free-text request has no supply, so its SKU fields are null.
 */
const materialRow = ({ row_id, supply, unit, status, quantities, notes, created }: Material) => ({
  row_id,
  the_sku: supply?.code ?? null,
  the_sku_name: supply?.name ?? null,
  uom: unit?.name ?? null,
  uom_id: unit?.row_id ?? 0,
  ...Object.fromEntries(Object.entries(quantities).map(([name, value]) => [`${name}_quantity`, value])),
  status_id: MAINTENANCE_RAW_STATUS[status],
  created_on_utc: created,
  notes,
});
