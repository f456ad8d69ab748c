import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { found, paged } from '../../server/paging';
import type { Operations } from '../../server/request';
import type { Data } from '../data';
import { processes } from '../tasks/questionnaires';
import { named } from './data';

/** What filters and pickers offer within the user's reach. */
export const filterOperations: Operations = {
  bring_facilities_by_hierarchy_search: (request) => paged(request, found(request, request.data.stores)),
  bring_users_by_hierarchy_search: (request) =>
    paged(
      request,
      found(
        request,
        request.data.users.map(({ id, row_id, guid_id, name, designation }) => ({
          id,
          row_id,
          guid_id,
          name,
          sku_name: `${name} (${designation})`,
        })),
      ),
    ),
  get_regions_dropdown_by_hierarchy: ({ data }) => ({ data: data.regions }),
  get_department_dropdown_by_hierarchy: ({ data }) => ({ data: data.departments }),
  get_states_dropdown_by_hierarchy: () => ({ data: named(states) }),
  get_storegroups_dropdown_by_hierarchy: () => ({ data: named(storeGroups) }),
  get_usergroups_dropdown_by_hierarchy: ({ data }) => ({ data: named(designations(data)) }),
  get_user_tasks_dropdown_by_hierarchy: () => ({ data: processes.map(({ row_id, name }) => ({ row_id, name })) }),
  GetStatusByVoucherType: ({ parameter }) =>
    Object.entries(statuses[parameter] ?? {})
      .filter(([name]) => name !== 'All')
      .map(([status_name, status_id], place) => ({
        status_id,
        status_name,
        display_order: place + 1,
        voucher_type: Number.parseInt(parameter, 10),
      })),
};

const designations = ({ users }: Data) => [...new Set(users.map(({ designation }) => designation))];

const states = ['Karnataka', 'Telangana', 'Tamil Nadu', 'Kerala', 'Maharashtra', 'Gujarat', 'Goa', 'Delhi', 'Haryana'];
const storeGroups = ['High street', 'Shopping centre', 'Flagship', 'Outlet'];

const isStationery = ([name]: [string, number]) => name.startsWith('Stationary_');
const tickets = Object.entries(EnumTypes.TICKET_STATUS);

/** By the kind of record; "/1" asks for the stationery requests among the tickets. */
const statuses: Record<string, Readonly<Record<string, number>>> = {
  [QOVStringConsts.task]: EnumTypes.TASK_STATUS,
  [QOVStringConsts.ticket]: Object.fromEntries(tickets.filter((status) => !isStationery(status))),
  [`${QOVStringConsts.ticket}/1`]: Object.fromEntries(tickets.filter(isStationery)),
  [QOVStringConsts.DynamicCycleCount]: EnumTypes.STOCK_AUDIT_STATUS,
};
