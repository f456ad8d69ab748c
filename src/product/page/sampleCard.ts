import { type DemoData, first } from '@/testing/samples';
import { catalogueOf } from '../../../demo-server/modules/catalogue/products';

/** The parameters with which the shop's card of a demo product opens its details. */
export function cardParams(data: DemoData, name: string, attribute_value = '') {
  const { guid_id, image } = first(catalogueOf(data).products, (product) => product.name === name);
  return {
    item: { guid_id, the_sku_name: name, image_url: image, attribute_value },
    params: { fromFlag: 'productList' as const },
  };
}
