import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { useOrderGrid } from '../../orderGrid/useOrderGrid';
import { VariantOrderForm } from '../../orderGrid/VariantOrderForm';
import { useB2BVariables } from '../../portal/variables';
import type { SectionProps } from '../page';
import { bundleBody } from './bodies';

export function GoToCart() {
  return <Button compact kind="outline" title=" GO TO CART" onPress={() => go('SalesCart')} />;
}

/** Adds one of a bundle; any other product is ordered by colour and size in the order grid. */
export function AddToBag({ page }: SectionProps) {
  return page.product.is_bundle_product ? <AddBundle page={page} /> : <AddByVariants page={page} />;
}

function AddBundle({ page: { product } }: SectionProps) {
  const portalGuid = useB2BVariables((b2b) => b2b.portalGuid);
  const { busy, submit } = useSubmit();
  const add = () =>
    perform('AddToCartItemFromWebB2B', bundleBody(product, portalGuid), {
      done: 'Added to cart successfully!',
      failed: 'Adding to cart failed!',
    });
  return <Button compact icon="cart-outline" title="ADD TO CART" busy={busy} onPress={() => submit(add)} />;
}

function AddByVariants({ page: { product, choices } }: SectionProps) {
  const grid = useOrderGrid();
  return (
    <>
      <Button
        compact
        icon="cart-outline"
        title="ADD BY VARIANTS"
        onPress={() => grid.open(product.parent_sku_id, choices)}
      />
      <VariantOrderForm {...grid.form} />
    </>
  );
}
