/*
 * Raises a ticket from the app's form, as a job card or as a maintenance or stationery request in
 * a group. The shared fields are read first, then one of two functions adds its own and hands
 * everything to raiseTicket. Material lines are checked before the ticket exists and added after
 * it, so a refused item leaves no ticket behind.
 */
import dayjs from 'dayjs';
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { byGuid, byId } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf, storeById } from '../organisation/data';
import { raiseTicket } from './data';
import { priorities, ticketGroups } from './groups';
import { suppliesOf, units } from './supplies';
import { addMaterial } from './ticket';
import type { Ticket } from './types';

export const raiseOperations: Operations = {
  crm_ticket_insert(request) {
    const common = {
      user: request.user,
      title: request.text('ticket_subject') || refuse('A ticket needs a subject'),
      description: request.text('ticket_description'),
    };
    // Any support type other than a job card is raised in a group, and the group then decides
    // between the maintenance and the stationery view.
    const raise = request.number('support_type') === QOVStringConsts.JobCard ? raiseJobCard : raiseInGroup;
    const { guid_id, row_id, number } = raise(request, common);
    return { guid_id, row_id, common_name: number };
  },
};

type Common = Pick<Ticket, 'user' | 'title' | 'description'>;

function raiseInGroup(request: BackendRequest, common: Common) {
  const group =
    byGuid(ticketGroups, request.text('predefined_ticketgroup_guid')) ?? refuse('There is no such ticket group');
  const store = byGuid(organisationOf(request).stores, request.text('facility_guid'));
  // Each item is read through a request of its own that carries the item's fields, so materialOf
  // can use the same readers and still reach the supplies.
  const lines = request.list('tkt_items').map((item) => materialOf(request.with(item)));
  if (group.isStationery && lines.length === 0) refuse('A stationery request needs items');
  // The subcategory, type and priority may stay undefined when their ids match nothing. A missing
  // store is refused while these arguments are built, so before raiseTicket runs.
  const ticket = raiseTicket(request, {
    ...common,
    view: group.isStationery ? 'stationary' : 'ticket',
    store: store ?? refuse('There is no such store'),
    group,
    subCategory: byId(group.subCategories, request.number('crm_sub_category_row_id')),
    type: byId(group.types, request.number('ticket_type_row_id')),
    priority: byId(priorities, request.number('ticket_priority_row_id')),
    affectsCustomer: request.body.is_effects_customer === true,
    formValues: request.list('dynamic_form_fields'),
  });
  // The lines carry no status, so addMaterial makes them "Approved".
  for (const line of lines) addMaterial(ticket, line);
  return ticket;
}

function raiseJobCard(request: BackendRequest, common: Common) {
  // Without a date the field stays undefined, as dayjs would not turn an empty text into a valid
  // date.
  const target = request.text('target_date');
  return raiseTicket(request, {
    ...common,
    view: 'jobwork',
    store: storeById(request, request.number('facility_row_id')),
    customer: {
      name: request.text('raised_by_name'),
      phone: request.text('mobile_number') || refuse('A job card needs a phone number'),
      email: request.text('external_customer_email'),
    },
    targetDate: target ? timeStamp(dayjs(target)) : undefined,
  });
}

/**
 * Just the required quantity is known on raising; addMaterial fills in the others as 0.
 */
const materialOf = (item: BackendRequest) => ({
  supply: byId(suppliesOf(item), item.number('sku_row_id')) ?? refuse('There is no such SKU'),
  unit: byId(units, item.number('uom_row_id')),
  quantities: { required: item.number('required_quantity') },
  notes: item.text('notes'),
});
