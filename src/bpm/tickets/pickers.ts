import { get, post } from '@/core/backend/legacy/requests';
import { rowsUnder, wholeListUnder } from '@/core/backend/legacy/responses';
import { nextStatuses } from '@/core/backend/statuses';
import { QOVStringConsts } from '@/core/constants/enums';
import { type PickerSource, pickerLists } from '@/core/lists/PickerListScreen';
import { pageKeys } from '@/core/lists/usePagedList';

export const TicketPicker = pickerLists({
  BPMAddTicketCommonList: {
    keyedBy: 'pageTitle',
    coversRefresh: true,
    sources: {
      'Ticket Status': nextStatuses(QOVStringConsts.ticket),
      'Ticket Priority': {
        loadAll: () => get('get_dropdown_ticket_priority').then(wholeListUnder('list_model')),
      },
      'Ticket Assign Type': {
        rows: [
          { id: 1, name: 'User' },
          { id: 2, name: 'User group' },
        ],
      },
      'Ticket User Group Assign Type': {
        rows: [
          { id: 0, name: 'dependent' },
          { id: 1, name: 'Independent' },
        ],
      },
      'Ticket Assign To': ({ ticketAssignTypeId = 0, ticket_guid }) => assignees[ticketAssignTypeId]?.(ticket_guid),
      'Hierarchy Facility': {
        load: (ask) => post('bring_facilities_by_hierarchy_search', pageKeys('hierarchy', ask)).then(rowsUnder()),
      },
      'Issue related to': ({ ticketViewType }) => ({
        label: 'value',
        load: ({ search }) =>
          post('bring_predefined_ticket_info', { rsearch_text: search, GroupName: ticketViewType }).then(
            wholeListUnder('list'),
          ),
      }),
      'Ticket Sub Category': ({ predefinedTicketId = 0 }) => ({
        loadAll: () =>
          post('bring_dropdown_ticket_subcategories', {
            item_row_id: predefinedTicketId,
            parent_sku_id: 0,
            ProductId: 0,
          }).then(wholeListUnder('list_model')),
      }),
      'Ticket Type': ({ predefinedTicketId = 0, subCategoryId = 0 }) => ({
        loadAll: () =>
          post('bring_ticket_types_by_ticket_id', {
            item_row_id: predefinedTicketId,
            parent_sku_id: 0,
            ProductId: subCategoryId,
          }).then(wholeListUnder('data')),
      }),
    },
  },
});

/** Who a ticket can be given to, by the kind of assignee: 1 users, 2 user groups. */
const assignees: Record<number, (ticketGuid?: string) => PickerSource> = {
  1: (ticketGuid) => ({
    label: nameAndCode,
    load: (ask) =>
      post('bring_users_for_ticket_by_search', { guid_id: ticketGuid, ...pageKeys('general', ask) }).then(rowsUnder()),
  }),
  2: () => ({
    label: nameAndCode,
    load: (ask) => post('bring_hierarchy_user_groups_by_search', pageKeys('general', ask)).then(rowsUnder()),
  }),
};

const nameAndCode = ({ name, code }: Record<string, unknown>) => `${name} (${code})`;
