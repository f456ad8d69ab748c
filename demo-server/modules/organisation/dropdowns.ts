/*
 * Serves the lists that pickers show: stores, facilities, users, departments, currency and expense
 * heads. Most are read from the organisation and reshaped; only the two store lists depend on who
 * is asking.
 */
import { dropdownOf } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { facilitiesOf } from '../catalogue/facilities';
import { named, organisationOf, storeOf } from './data';

/** Managers work for all stores of their region. */
function storesOfUser(request: BackendRequest) {
  const { user } = request;
  // The user's own store is always included. The manager of store 1 gets all eight stores of
  // region 1, a sales associate there only store 1.
  const own = storeOf(request, user);
  return organisationOf(request).stores.filter(
    (store) => store === own || (user.is_manager && store.region_id === own.region_id),
  );
}

/** Dropdowns shared by all modules. */
export const dropdownOperations: Operations = {
  /** The currency code arrives in `guid_id`. */
  get_company_currency_for_admin: () => ({ guid_id: 'INR' }),
  // The key is `Data` with a capital here but `data` in the next operation; the names are part of
  // each response's format.
  get_all_facilities_for_user(request) {
    const stores = storesOfUser(request);
    return { Data: stores, total_count: stores.length };
  },
  GetUserMappedFacilities: (request) => ({ data: storesOfUser(request) }),
  get_dropdown_facility: (request) => dropdownOf(facilitiesOf(request).own),
  get_dropdown_user: (request) => ({
    list_model: organisationOf(request).users.map(({ id, row_id, name }) => ({ id, row_id, name })),
  }),
  // Here `id` carries the guid, unlike in `get_dropdown_user`, where it is the number.
  get_available_users: (request) => ({
    list: organisationOf(request).users.map(({ row_id, guid_id, name }) => ({ row_id, id: guid_id, value: name })),
  }),
  get_dropdown_expenses: () => ({
    list_model: named(['Travel', 'Meals', 'Lodging']).map((head) => ({ ...head, code: `EX${head.id}` })),
  }),
  get_dropdown_department: (request) => ({ list_model: organisationOf(request).departments }),
};
