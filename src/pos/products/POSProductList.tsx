import { useState } from 'react';
import { useChanges } from '@/core/backend/changes';
import { BarButton, SortFilterBar } from '@/core/filters/SortFilterBar';
import { useReturn } from '@/core/focus/useReturn';
import { Screen } from '@/core/frame/Screen';
import { PagedList } from '@/core/lists/PagedList';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { toast } from '@/platform/feedback';
import { useCart } from '../cart/cart';
import { usePOSVariables } from '../variables';
import { POSProductCard } from './POSProductCard';
import { POSProductListFilter } from './POSProductListFilter';
import { loadProducts } from './products';

const sortChoices = [
  "What's new",
  'Price - high to low',
  'Popularity',
  'Discount',
  'Price - low to high',
  'Customer Rating',
].map((name, index) => ({ id: index + 1, name }));

/** The store's catalogue; one tap puts a product into the customer's cart. */
export function POSProductList() {
  const products = usePagedList(loadProducts);
  useReturn(products.renew);
  return (
    <Screen
      title={countedTitle('Products', products.total)}
      right={
        <>
          <IconButton icon="search" label="Search" color={colors.onBrand} onPress={() => go('ProductAutoSearch')} />
          <CartButton />
        </>
      }
    >
      <StrayCodes />
      <SortAndFilter onFilter={products.reload} />
      <PagedList list={products} renderRow={(product) => <POSProductCard dataRow={product} />} />
    </Screen>
  );
}

/** Loading the cart also refreshes the product ids that mark the cards. */
function CartButton() {
  const cart = useCart();
  useChanges(cart.reload, { only: 'unknown' });
  const inCart = usePOSVariables((pos) => pos.POSCartItemsSKUBaseRowIdsArray.length);
  return (
    <IconButton
      icon="cart-outline"
      label="Cart"
      count={inCart || (cart.data && 0)}
      showsZero
      color={colors.onBrand}
      onPress={() => go('POSCheckOut', { flag: 'order' })}
    />
  );
}

/** The product request takes neither a sort order nor a filter, so neither changes the rows. */
function SortAndFilter({ onFilter }: { onFilter: () => void }) {
  const [isFiltering, setFiltering] = useState(false);
  return (
    <SortFilterBar sortOptions={sortChoices} onSort={() => toast("This list can't be sorted: it keeps its order.")}>
      <BarButton title="Filter" icon="options-outline" onPress={() => setFiltering(true)} />
      <POSProductListFilter visible={isFiltering} onClose={() => setFiltering(false)} filterDataBack={onFilter} />
    </SortFilterBar>
  );
}
