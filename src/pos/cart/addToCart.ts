import { write } from '@/core/backend/write';
import { scanToast } from '@/core/scanning/scanToast';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { unconfirmedScan } from '@/core/scanning/useScanQueue';
import { hasHandScanner } from '@/core/session/handScanner';
import { tell } from '@/platform/feedback';
import { missingPerson, type SalePeople } from '../people/people';
import { GetGlobalPOSVariables, SetGlobalPOSVariables } from '../variables';

type Product = { row_id: number; skubase_row_id: number; selling_price: unknown };

/** Resolves with the product behind a scanned code, or with the reason why there is none. */
type Lookup = () => Promise<Product | string>;

/**
 * Adds one unit to the customer's cart. It alerts to a missing sales person or customer, before any lookup, and toasts a
 * success. Other failures are the caller's to show.
 */
export async function addToCart(source: Product | Lookup, people: SalePeople): Promise<ScanCountResult> {
  const { POSSalesPersonData: salesPerson, POSCustomerData: customer } = people;
  const { POSStoreData: store } = GetGlobalPOSVariables();
  const missing = missingPerson(people);
  if (missing) {
    // The scanner lists its codes, and an alert would swallow the next one.
    if (typeof source !== 'function' || !hasHandScanner()) void tell(missing);
    return { isCounted: false, message: missing };
  }

  const product = typeof source === 'function' ? await source() : source;
  if (typeof product === 'string') return { isCounted: false, message: product };

  const body = {
    customer_id: customer.id,
    selling_price: product.selling_price,
    item_id: product.row_id,
    facility_row_id: store.row_id,
    sales_person_row_id: salesPerson.id,
  };
  const result = await write('insert_pos_cart_item', body, { repeatable: true });
  if (result.outcome === 'refused') return { isCounted: false, message: result.message };
  if (result.outcome === 'unknown') return unconfirmedScan;

  scanToast('Added to cart!', { isCounted: true });
  const { POSCustomerData, POSCartItemsSKUBaseRowIdsArray: productIds } = GetGlobalPOSVariables();
  if (POSCustomerData.id === customer.id) {
    SetGlobalPOSVariables({ POSCartItemsSKUBaseRowIdsArray: [...productIds, product.skubase_row_id] });
  }
  return { isCounted: true, message: '' };
}
