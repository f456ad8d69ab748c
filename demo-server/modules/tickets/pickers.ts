import { paged, searched } from '../../server/lists';
import type { Operations } from '../../server/request';
import { named, organisationOf } from '../organisation/data';

/** The options of the ticket forms' pickers. */
export const pickerOperations: Operations = {
  get_dropdown_ticket_priority: () => ({ list_model: named(['Low', 'Medium', 'High', 'Critical']) }),
  bring_users_for_ticket_by_search: (request) =>
    paged(
      request,
      searched(
        request,
        organisationOf(request).users.map(({ id, row_id, guid_id, name }) => ({
          id,
          row_id,
          guid_id,
          name,
          code: `E${1000 + id}`,
        })),
      ),
    ),
  bring_hierarchy_user_groups_by_search: (request) =>
    paged(
      request,
      searched(
        request,
        organisationOf(request).departments.map((group) => ({ ...group, code: `G${group.id}` })),
      ),
    ),
  bring_predefined_ticket_info(request) {
    const isStationery = request.text('GroupName') === 'stationary';
    const wanted = request.text('rsearch_text').toLowerCase();
    const subjects = isStationery ? ['Paper and files', 'Carry bags', 'Price tags'] : Object.keys(subcategories);
    return {
      list: subjects
        .map((value, index) => ({ row_id: index + 1, value, email: `group-${index + 1}`, is_active: true, form_id: 0 }))
        .filter(({ value }) => value.toLowerCase().includes(wanted)),
    };
  },
  bring_dropdown_ticket_subcategories: (request) => ({
    list_model: named(Object.values(subcategories)[request.number('item_row_id') - 1] ?? []),
  }),
  bring_ticket_types_by_ticket_id: () => ({ data: named(['Repair', 'Replacement', 'Inspection']) }),
};

const subcategories: Record<string, string[]> = {
  Electrical: ['Lights', 'Sockets', 'Sign board'],
  'Air conditioning': ['Not cooling', 'Leaking', 'Noise'],
  'Furniture and fixtures': ['Shelves', 'Trial room', 'Cash counter'],
  'Computers and network': ['Billing computer', 'Printer', 'Internet'],
};
