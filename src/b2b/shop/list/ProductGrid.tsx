/*
 * Lays the given products out in two columns and puts the session's currency symbol on each card.
 * Paging is left to `PagedList` and the `list` that the caller passes in.
 */
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/core/lists/PagedList';
import type { PagedRows } from '@/core/lists/usePagedList';
import { useSession } from '@/core/session/session';
import { space } from '@/core/theme';
import { ProductGridCard } from '../cards/ListedCards';
import type { StoreProductRow } from '../productRow';

interface ProductGridProps {
  list: PagedRows<StoreProductRow>;
  /** Called before a product's details open. */
  onOpen: () => void;
}

export function ProductGrid({ list, onOpen }: ProductGridProps) {
  const currency = useSession((session) => session.CurrencySymbol);
  return (
    <PagedList
      list={list}
      columns={2}
      renderRow={(row, index) => (
        <View style={[styles.cell, index % 2 === 0 ? styles.left : styles.right]}>
          <ProductGridCard dataRow={row} currencySymbol={currency} navigateCallBack={onOpen} />
        </View>
      )}
    />
  );
}

/**
 * Indexes 0, 2, 4 get the wider left edge and 1, 3, 5 the wider right edge, while the inner edges
 * keep `space(1)` each. The sides are picked by `index % 2`, so they hold only for two columns.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1, padding: space(1) },
  left: { paddingLeft: space(2) },
  right: { paddingRight: space(2) },
});
