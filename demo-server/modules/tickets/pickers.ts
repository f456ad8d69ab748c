/*
 * Supplies the choices for raising, assigning and filling in tickets. Most answers reshape shared
 * lists: the fixed groups and priorities, the organisation's users and departments, and the
 * supplies. The app's generic picker fields are reused for other values, so a field's name may not
 * tell what it holds. Subcategories and types depend on the chosen group, which groupOf looks up
 * first.
 */
import { byId, searched, searchedPage } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { named, organisationOf } from '../organisation/data';
import { priorities, ticketGroups } from './groups';
import { suppliesOf, supplyCategories, units } from './supplies';

/** The options of the ticket forms' pickers. */
export const pickerOperations: Operations = {
  get_dropdown_ticket_priority: () => ({ list_model: priorities }),
  get_dropdown_ticket_type: () => ({ list_model: namesOf(ticketGroups.flatMap(({ types }) => types)) }),
  get_dropdown_ticket_categories: () => ({ list_model: namesOf(ticketGroups) }),
  get_dropdown_ticket_escalation_matrix: () => ({
    list_model: named(['Store manager', 'Regional manager', 'Head office']),
  }),
  /** The demo's groups serve every department. */
  predefined_ticket_groups_by_department: (request) => ({
    list_model: byId(organisationOf(request).departments, request.number('row_id')) ? namesOf(ticketGroups) : [],
  }),
  // The code is made up from the id: user 7 gets E1007.
  bring_users_for_ticket_by_search: (request) =>
    searchedPage(
      request,
      organisationOf(request).users.map(({ id, row_id, guid_id, name }) => ({
        id,
        row_id,
        guid_id,
        name,
        code: `E${1000 + id}`,
      })),
    ),
  bring_hierarchy_user_groups_by_search: (request) =>
    searchedPage(
      request,
      organisationOf(request).departments.map((group) => ({ ...group, code: `G${group.id}` })),
    ),
  /** Without a `GroupName` it lists the groups of both kinds. `email` is the guid, and `is_active` marks stationery. */
  bring_predefined_ticket_info(request) {
    // An empty view keeps all groups, "stationary" keeps the stationery ones, and any other text
    // keeps the rest.
    const view = request.text('GroupName');
    const groups = ticketGroups.filter(({ isStationery }) => !view || isStationery === (view === 'stationary'));
    // This request carries its search text as rsearch_text, so it is passed on with that text as
    // search_text for the shared search.
    return {
      list: searched(request.with({ search_text: request.text('rsearch_text') }), groups, ({ name }) => [name]).map(
        ({ row_id, name, guid_id, isStationery, formId }) => ({
          row_id,
          value: name,
          email: guid_id,
          is_active: isStationery,
          form_id: formId,
        }),
      ),
    };
  },
  bring_dropdown_ticket_subcategories: (request) => ({ list_model: groupOf(request).subCategories }),
  bring_ticket_types_by_ticket_id: (request) => ({ data: groupOf(request).types }),
  GetAvailableCategories: () => ({ list_model: supplyCategories }),
  GetAvailableUOMs: () => ({ list_model: units }),
  /** `location_id` is the category, and `email` the SKU code. */
  bring_sku_by_search(request) {
    // A category of 0 means no filter.
    const categoryId = request.number('location_id');
    const rows = suppliesOf(request)
      .filter(({ category }) => !categoryId || category.row_id === categoryId)
      .map(({ row_id, name, code }) => ({ row_id, name, email: code }));
    return searchedPage(request, rows);
  },
};

/**
 * Groups share the same types, so repeated names are dropped before the options are built. A Set
 * keeps the first occurrence in order, which gives Repair, Replacement, Inspection, Regular,
 * Urgent for the types.
 */
const namesOf = (rows: readonly { name: string }[]) => named([...new Set(rows.map(({ name }) => name))]);

/**
 * Refuses an unknown id, so callers can read the group's fields directly.
 */
const groupOf = (request: BackendRequest) =>
  byId(ticketGroups, request.number('item_row_id')) ?? refuse('There is no such ticket group');
