/*
 * Feeds a paged list with products: for each page it makes sure of the store, builds the request
 * from the query and the page, and reads the rows and the total from the response.
 */
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { type PageRequest, usePagedList } from '@/core/lists/usePagedList';
import { ensureStore, GetGlobalB2BVariables } from '@/product/public';
import type { ProductDivision } from '../menu';
import { storeProductRow } from '../productRow';
import type { ProductFilterData } from './filters';

type ProductQuery = { search: string; division: ProductDivision; filter: ProductFilterData; sortId: number };

/** The portal's products in the current store. */
export function useProducts(query: ProductQuery) {
  return usePagedList(async (request) => {
    // Comes before `productsBody`, which reads the store id from the global variables.
    await ensureStore();
    const body = productsBody(query, request);
    const page = await post('bring_admin_store_products', body, pageOf(storeProductRow, 'data', 'total'));
    // The backend counts only for page 1, so a later total means nothing.
    return request.page === 1 ? page : { ...page, total: undefined };
  });
}

/**
 * The filter is spread, so `filter_data`, `price_min` and `price_max` become keys of the body
 * itself. `required_count` is true for page 1 alone, which matches the only page whose total
 * `useProducts` keeps.
 */
function productsBody({ search, division, filter, sortId }: ProductQuery, { page, size }: PageRequest) {
  const { StoreId, portalGuid } = GetGlobalB2BVariables();
  return {
    search_text: search,
    storeid: StoreId,
    page_number: page,
    page_size: size,
    product_division_guid: division.product_division_row_ids,
    product_division_type: division.product_division_type,
    product_division_name: division.product_division_name,
    ...filter,
    sort_by: sortId,
    portal_guid: portalGuid,
    loadtype: 1,
    page_list_style: 1,
    required_count: page === 1,
  };
}
