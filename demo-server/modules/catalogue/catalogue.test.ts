import { openTenant, type Tenant } from '../../server/tenants';
import { type Facility, facilitiesOf } from './facilities';
import { catalogueOf, findSku, type Sku } from './products';
import { moveStock, soldOutCode, stockOf } from './stock';

const scope = { tenant: openTenant('demo-wms') as Tenant };
const sku = (code: string) => findSku(scope, code) as Sku;

test('every SKU is found by its code and by its EAN, which has a valid check digit', () => {
  for (const one of catalogueOf(scope).skus) {
    expect(findSku(scope, ` ${one.code.toLowerCase()} `)).toBe(one);
    expect(findSku(scope, one.ean)).toBe(one);
  }
  expect(sku('DV1001-BLUE-S').ean).toBe('2000000020013');
  expect(findSku(scope, 'DV1001')).toBeUndefined();
});

test('the bundle lists for the sum of its contents', () => {
  const { product, contents } = catalogueOf(scope).bundle;
  expect(contents.reduce((sum, { sku, quantity }) => sum + sku.product.mrp * quantity, 0)).toBe(product.mrp);
});

test('stock moves completely or not at all', () => {
  const [from, to] = facilitiesOf(scope).own as [Facility, Facility];
  const shirt = sku('DV1001-BLUE-M');
  const levels = () => [stockOf(scope, from, shirt), stockOf(scope, to, shirt)] as const;
  const [source, target] = levels();
  const two = { sku: shirt, quantity: 2 };

  for (const excess of [
    { sku: sku(soldOutCode), quantity: 1 },
    { sku: shirt, quantity: source - 1 },
  ]) {
    expect(() => moveStock(scope, { from, to }, [two, excess])).toThrow('has only');
  }
  moveStock(scope, { from, to }, [two]);
  expect(levels()).toEqual([source - 2, target + 2]);
});
