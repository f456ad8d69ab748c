/*
 * Translates between names of categories or brands and the row ids by which the shop asks for
 * products. division writes the fields of a link, and productsOfDivision resolves a request's type
 * and ids to products.
 */
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { brands, catalogueOf, categories, type Product } from '../catalogue/products';
import type { Named } from '../organisation/data';

/** The ways to divide the catalogue. Type 0 is all of it. */
const divisions = {
  category: { type: 1, rows: categories },
  brand: { type: 2, rows: brands },
} satisfies Partial<Record<keyof Product, { type: number; rows: Named[] }>>;

/** The fields by which a link or a banner names its products. */
export function division(by: keyof typeof divisions, ...names: string[]) {
  const { type, rows } = divisions[by];
  // A name without a row adds no id, yet still appears in `product_division_name`, so names must
  // match the catalogue exactly.
  const ids = rows.filter(({ name }) => names.includes(name)).map(({ row_id }) => row_id);
  return {
    product_division_row_ids: ids.join(','),
    product_division_type: type,
    product_division_name: names.join(', '),
  };
}

export function productsOfDivision(request: BackendRequest) {
  const { products } = catalogueOf(request);
  const type = request.number('product_division_type');
  if (type === 0) return products;
  const by =
    (['category', 'brand'] as const).find((key) => divisions[key].type === type) ?? refuse('There is no such division');
  // With type 1, `3,5` keeps the products whose category is row 3 or row 5.
  const ids = request.text('product_division_guid').split(',').map(Number);
  return products.filter((product) => ids.includes(product[by].row_id));
}
