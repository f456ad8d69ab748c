import { unknownOutcomeMessage, write } from '@/core/backend/write';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { GetGlobalPOSVariables, SetGlobalPOSVariables } from '@/core/session/variables';
import { tell, toast } from '@/platform/feedback';

type Product = { row_id: number; skubase_row_id: number; selling_price: unknown };

/** Resolves with the product behind a scanned code, or with the reason why there is none. */
type Lookup = () => Promise<Product | string>;

/**
 * Adds one unit to the cart of the customer who is selected at the time of the call. It alerts to a missing sales
 * person or customer, before any lookup, and toasts a success. Other failures are the caller's to show.
 */
export async function addToCart(source: Product | Lookup): Promise<ScanCountResult> {
  const { POSSalesPersonData: salesPerson, POSCustomerData: customer, POSStoreData: store } = GetGlobalPOSVariables();
  if (salesPerson.id <= 0) return alertMissing('Please select Sales Person!');
  if (customer.id <= 0) return alertMissing('Please select Customer!');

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
  if (result.outcome === 'refused') return { isCounted: false, message: result.reason };
  if (result.outcome === 'unknown') return { isCounted: false, message: unknownOutcomeMessage, isUnconfirmed: true };

  toast('Added to cart!');
  const { POSCustomerData, POSCartItemsSKUBaseRowIdsArray: productIds } = GetGlobalPOSVariables();
  if (POSCustomerData.id === customer.id) {
    SetGlobalPOSVariables({ POSCartItemsSKUBaseRowIdsArray: [...productIds, product.skubase_row_id] });
  }
  return { isCounted: true, message: '' };
}

function alertMissing(message: string): ScanCountResult {
  void tell(message);
  return { isCounted: false, message };
}
