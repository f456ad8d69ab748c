/*
 * Shows a division's products, or the whole catalogue, with search text, sorting and filters. The
 * sort id and the filter live here and go into the query of `useProducts`; the sort bar, the
 * filter panel and the chips change them through `sort` and `applyFilter`, which also reload the
 * list. A ref remembers whether a product was opened, because that decides what is loaded when the
 * user comes back.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterChips } from '@/core/filters/FilterChips';
import { SortFilterBar } from '@/core/filters/SortFilterBar';
import { useReturn } from '@/core/focus/useReturn';
import { Screen } from '@/core/frame/Screen';
import { ReloadButton } from '@/core/lists/PagedList';
import { countedTitle } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { BagButton } from '../../portal/BagButton';
import { useBagCount } from '../../portal/useBagCount';
import { chipLabel, filterOf, type ProductFilterData } from './filters';
import { ProductFilterModal } from './ProductFilterModal';
import { ProductGrid } from './ProductGrid';
import { useProducts } from './useProducts';

/** The ids are the backend's `sort_by`. */
const sortOptions = [
  { id: 0, name: 'Popularity' },
  { id: 1, name: 'Price - low to high' },
  { id: 2, name: 'Price - high to low' },
  { id: 3, name: "What's new" },
  { id: 4, name: 'Discount' },
  { id: 5, name: 'Customer Rating' },
];

/**
 * Stands in when the route names no division. It has no `product_division_row_ids`, which
 * `ProductDivision` allows.
 */
const wholeCatalogue = { product_division_type: 0, product_division_name: '' };

export function ProductList({ route }: ScreenProps<'ProductList'>) {
  // With `flag` set, the title is also the text to search for; without it, it is only a heading.
  const { reference, title = 'Products', flag } = route.params ?? {};
  const division = reference?.dataRow ?? wholeCatalogue;
  const [filter, setFilter] = useState(filterOf([]));
  const [sortId, setSortId] = useState(0);
  const [hasScrolledOn, setScrolledOn] = useState(false);
  const list = useProducts({ search: flag ? title : '', division, filter, sortId });
  const bagCount = useBagCount();

  // Neither load replaces the pages above, so the grid keeps its position.
  const hasOpenedProduct = useRef(false);
  useReturn(() => {
    // This calls the list's own `loadMore`, not the one below, so a return doesn't count as
    // scrolling on.
    if (hasOpenedProduct.current) list.loadMore();
    else list.renewLastPage();
    // Cleared after each return, so that coming back from another screen, such as the search,
    // renews the last page again.
    hasOpenedProduct.current = false;
  });

  function loadMore() {
    // Scrolling on stops the filter options from reloading on a return. It counts only while rows
    // are left: 20 rows of 45 set it, 45 of 45 don't, and an unknown total is taken as 0.
    if (list.rows.length < (list.total ?? 0)) setScrolledOn(true);
    list.loadMore();
  }

  // Pages in the old order can't be continued in the new one, so the list reloads.
  function sort(id: number) {
    setSortId(id);
    list.reload();
  }

  function applyFilter(applied: ProductFilterData) {
    setFilter(applied);
    list.reload();
  }

  const chips = filter.filter_data.map((entry, index, entries) => ({
    id: index,
    label: chipLabel(entry),
    // Entries are compared by identity, so exactly the pressed one goes, even if another has equal
    // values. Of three entries, removing the second leaves the first and the third in order.
    onRemove: () => applyFilter(filterOf(entries.filter((other) => other !== entry))),
  }));

  return (
    <Screen
      title={countedTitle(title, list.total)}
      right={
        <>
          <IconButton icon="search" label="Search" color={colors.onBrand} onPress={() => go('ProductAutoSearch')} />
          <BagButton count={bagCount} />
        </>
      }
    >
      <SortFilterBar sortOptions={sortOptions} sortId={sortId} onSort={sort}>
        <ProductFilterModal categoryInfo={division} filterDataBack={applyFilter} flag={!hasScrolledOn} />
        <ReloadButton list={list} />
      </SortFilterBar>
      {chips.length > 0 ? (
        <View style={styles.chips}>
          <FilterChips chips={chips} />
        </View>
      ) : null}
      <ProductGrid
        list={{ ...list, loadMore }}
        onOpen={() => {
          // A ref, since nothing on the screen depends on it and a render would be wasted.
          hasOpenedProduct.current = true;
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ chips: { paddingVertical: space(2), backgroundColor: colors.card } });
