import { post } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { person } from '../records';
import { GetGlobalPOSVariables } from '../variables';

// Neither operation pages.

export const searchCustomers = ({ search }: { search: string }) =>
  post('bring_customers_list', { search_text: search }, listUnder('Data', person)).then(asPage);

export function searchSalesPersons({ search }: { search: string }) {
  const body = { search_text: search, facility_row_id: GetGlobalPOSVariables().POSStoreData.row_id };
  return post('bring_sales_persons_list', body, listUnder('Data', person)).then(asPage);
}
