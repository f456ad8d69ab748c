import type { Operations } from '../../server/request';
import { storeOf } from './data';

/** Lists that forms of every module choose from. */
export const coreOperations: Operations = {
  /** A company with an id of its own pays in rupees. */
  get_company_currency_for_admin: () => ({ guid_id: 'INR' }),
  /** Managers work for all stores of their region. */
  get_all_facilities_for_user({ data, user }) {
    const own = storeOf(user, data.stores);
    const stores = data.stores.filter(
      (store) => store === own || (user.is_manager && store.region_id === own.region_id),
    );
    return { Data: stores, total_count: stores.length };
  },
  get_dropdown_facility: ({ data }) => ({ list_model: data.stores }),
  get_dropdown_user: ({ data }) => ({ list_model: data.users.map(({ id, row_id, name }) => ({ id, row_id, name })) }),
  get_dropdown_customer: ({ data }) => ({ list_model: data.customers }),
  get_dropdown_department: ({ data }) => ({ list_model: data.departments }),
};
