import { moduleData, type TenantScope } from '../../server/module';
import { refuse } from '../../server/responses';
import { facilitiesOf } from './facilities';
import { catalogueOf, type Sku } from './products';

/** A store or any other facility. */
type Place = { row_id: number; name: string };

/** The one SKU that starts without stock everywhere; every other has at least 5 in each store and warehouse. */
export const soldOutCode = 'DV1001-PINK-XL';

const key = (place: Place, sku: Sku) => `${place.row_id}/${sku.row_id}`;

const levelsOf = moduleData(72, (random, scope) => {
  const skus = catalogueOf(scope).skus.filter(({ code }) => code !== soldOutCode);
  const levels = new Map<string, number>();
  for (const facility of facilitiesOf(scope).own) {
    const scale = facility.kind === 'warehouse' ? 20 : 1;
    for (const sku of skus) levels.set(key(facility, sku), random.between(5 * scale, 30 * scale));
  }
  // One whole colour is sold out in the second warehouse, so that the shop's two stores differ at a glance.
  for (const warehouse of facilitiesOf(scope).warehouses.slice(1, 2)) {
    for (const sku of skus) if (sku.code.startsWith('DV1004-BROWN')) levels.delete(key(warehouse, sku));
  }
  return levels;
});

export const stockOf = (scope: TenantScope, place: Place, sku: Sku) => levelsOf(scope).get(key(place, sku)) ?? 0;

/**
 * Moves stock between facilities. Without `from` it is a receipt, without `to` a sale or write-off. Refuses, and moves
 * nothing, unless `from` has enough for all lines.
 */
export function moveStock(
  scope: TenantScope,
  { from, to }: { from?: Place; to?: Place },
  lines: readonly { sku: Sku; quantity: number }[],
) {
  const totals = new Map<Sku, number>();
  for (const { sku, quantity } of lines) {
    if (!(quantity >= 0)) refuse(`The quantity of ${sku.code} is not valid`);
    totals.set(sku, (totals.get(sku) ?? 0) + quantity);
  }
  for (const [sku, quantity] of totals) {
    if (from && stockOf(scope, from, sku) < quantity) {
      refuse(`${from.name} has only ${stockOf(scope, from, sku)} of ${sku.code}`);
    }
  }
  for (const [sku, quantity] of totals) {
    if (from) levelsOf(scope).set(key(from, sku), stockOf(scope, from, sku) - quantity);
    if (to) levelsOf(scope).set(key(to, sku), stockOf(scope, to, sku) + quantity);
  }
}
