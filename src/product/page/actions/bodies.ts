import { missedSaleBody } from '@/bpm/records/public';
import { isSize } from '../../orderGrid/matrix';
import type { ProductDetailsRecord } from '../product';
import { barcodeOf, isColour, type Variant } from '../variants';

/** The register's body, except that the e-mail comes before the age. */
export function productMissedSaleBody(...sale: Parameters<typeof missedSaleBody>) {
  const { customer_name, mobile_number, email_id, ...rest } = missedSaleBody(...sale);
  return { customer_name, mobile_number, email_id, ...rest };
}

/** The typed quantity, if it is a number above 0 that the stock covers. */
export function requestedQuantity(typed: string, available: number) {
  const quantity = Number(typed);
  return quantity > 0 && quantity <= available ? quantity : undefined;
}

export type RequestedItem = { variant: Variant; picture?: string };

/** Size and colour are the variant's own: the choices on screen may be a combination that no child has. */
export function stockRequestBody(
  { variant, picture = '' }: RequestedItem,
  { quantity, comment, storeId }: { quantity: number; comment: string; storeId: number | '' },
) {
  const own = (isWanted: (name: string) => boolean) =>
    variant.attributes.find(({ name }) => isWanted(name))?.value ?? '';
  return {
    req_comment: comment,
    facility_row_id: storeId,
    barcode: barcodeOf(variant),
    sku: variant.the_sku,
    ean: variant.the_ean,
    size: own(isSize),
    color: own(isColour),
    quantity,
    image_url: picture,
  };
}

/** A bundle goes into the bag as a matrix of one cell. */
export const bundleBody = (
  { row_id, selling_price, mrp }: Pick<ProductDetailsRecord, 'row_id' | 'selling_price' | 'mrp'>,
  portalGuid: string,
) => ({
  portal_guid: portalGuid,
  Color: [{ Size: [{ Id: row_id, Price: selling_price, Quantity: 1, MRP: mrp }] }],
});
