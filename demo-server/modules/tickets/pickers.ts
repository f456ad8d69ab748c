import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { found, paged } from '../../server/paging';
import type { Operations } from '../../server/request';
import { named } from '../organisation/data';
import { nextTaskStatuses } from '../tasks/reviews';

/** What the forms of tickets let the user choose from. */
export const pickerOperations: Operations = {
  BringStatusByCurrentStatusId: (request) => {
    if (request.number('voucher_type') === QOVStringConsts.task) return nextTaskStatuses(request.number('item_row_id'));
    return Object.entries(EnumTypes.TICKET_STATUS)
      .filter(([name, id]) => id > request.number('item_row_id') && !name.startsWith('Stationary_'))
      .slice(0, 4)
      .map(([status_name, status_id]) => ({ status_id, status_name }));
  },
  get_dropdown_ticket_priority: () => ({ list_model: named(['Low', 'Medium', 'High', 'Critical']) }),
  bring_users_for_ticket_by_search: (request) =>
    paged(
      request,
      found(
        request,
        request.data.users.map(({ id, row_id, guid_id, name }) => ({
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
      found(
        request,
        request.data.departments.map((group) => ({ ...group, code: `G${group.id}` })),
      ),
    ),
  bring_predefined_ticket_info(request) {
    const isStationery = request.text('GroupName') === 'stationary';
    const wanted = request.text('rsearch_text').toLowerCase();
    const subjects = isStationery ? ['Paper and files', 'Carry bags', 'Price tags'] : Object.keys(subcategories);
    return {
      list: subjects
        .map((value, place) => ({ row_id: place + 1, value, email: `group-${place + 1}`, is_active: true, form_id: 0 }))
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
