import { type DemoData, first } from '@/testing/samples';
import { catalogueOf } from '../../../demo-server/modules/catalogue/products';
import type { RelatedItemRow } from './relatedItemRow';

/** A demo product as the card's row. */
export function sampleRow(data: DemoData): RelatedItemRow {
  const { row_id, code, product } = first(catalogueOf(data).skus);
  return {
    guid_id: product.guid_id,
    product_id: product.row_id,
    row_Id: row_id,
    the_sku: code,
    the_sku_name: product.name,
    mrp: 1100,
    selling_price: 820,
    marginpercentage: 25.456,
    available_qty: 1,
    unavailable: 'Out Of Stock',
  };
}
