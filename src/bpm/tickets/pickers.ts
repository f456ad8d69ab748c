import { get, post } from '@/core/backend/requests';
import { dropdown, listUnder, pageOf } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import {
  byName,
  byRowId,
  fixedSource,
  idAndName,
  pagedSource,
  rowIdAndName,
  wholeSource,
} from '@/core/lists/pickerSources';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import { nextStatuses } from '@/core/statuses/statuses';
import * as s from '@/core/values/shape';
import { assignTo, assignTypes, groupAssignTypes } from './assignTypes';

const store = { ...idAndName, guid_id: s.text };
const assignee = { row_id: s.number, name: s.text, code: s.text };
/** `email` holds the group's guid, and `is_active` marks a stationery group. */
const group = { row_id: s.number, value: s.text, email: s.text, is_active: s.boolean, form_id: s.number };

/** The stores that the user may raise a ticket for. */
export const loadStores = (request: PageRequest) =>
  post('bring_facilities_by_hierarchy_search', pageKeys('hierarchy', request), pageOf(store));

export const TicketPicker = pickerLists({
  BPMAddTicketCommonList: {
    keyedBy: 'pageTitle',
    coversRefresh: true,
    sources: {
      'Ticket Status': nextStatuses(QOVStringConsts.ticket),
      'Ticket Priority': wholeSource(() => get('get_dropdown_ticket_priority', '', dropdown(idAndName)), byName),
      'Ticket Assign Type': fixedSource(assignTypes, byName),
      'Ticket User Group Assign Type': fixedSource(groupAssignTypes, byName),
      'Ticket Assign To': ({ ticketAssignTypeId, ticket_guid }) => {
        if (ticketAssignTypeId === assignTo.userGroup) return assignees('bring_hierarchy_user_groups_by_search');
        if (ticketAssignTypeId !== assignTo.user) return undefined;
        return assignees('bring_users_for_ticket_by_search', { guid_id: ticket_guid });
      },
      'Hierarchy Facility': pagedSource(loadStores, byName),
      'Issue related to': ({ ticketViewType: GroupName }) =>
        wholeSource(
          () => post('bring_predefined_ticket_info', { rsearch_text: '', GroupName }, listUnder('list', group)),
          { id: 'row_id', label: 'value' },
        ),
      'Ticket Sub Category': ({ predefinedTicketId }) =>
        wholeSource(
          () => post('bring_dropdown_ticket_subcategories', under(predefinedTicketId), dropdown(idAndName)),
          byName,
        ),
      'Ticket Type': ({ predefinedTicketId, subCategoryId }) =>
        wholeSource(
          () =>
            post(
              'bring_ticket_types_by_ticket_id',
              under(predefinedTicketId, subCategoryId),
              listUnder('data', rowIdAndName),
            ),
          byRowId,
        ),
    },
  },
});

/** The body that selects what belongs to a ticket group, or to one of its sub-categories. */
function under(groupId = 0, subCategoryId = 0) {
  return { item_row_id: groupId, parent_sku_id: 0, ProductId: subCategoryId };
}

function assignees(operation: string, fields: object = {}) {
  return pagedSource((request) => post(operation, { ...fields, ...pageKeys('general', request) }, pageOf(assignee)), {
    id: 'row_id',
    label: ({ name, code }) => (code ? `${name} (${code})` : name),
  });
}

/** The row that each source returns. */
export type PickedRows = PickersOf<typeof TicketPicker>['BPMAddTicketCommonList']['rows'];

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof TicketPicker> {}
  }
}
