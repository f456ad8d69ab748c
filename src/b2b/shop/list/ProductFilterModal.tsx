/*
 * Renders a button that opens a sliding panel of filter choices and hands the applied choices to
 * the parent. The options are requested for the given division, `useFilterSelection` keeps the
 * ticks over them, and the panes draw that selection. Ticks stay local until `apply` turns them
 * into request entries and passes them to `filterDataBack`; closing the panel in another way
 * leaves the parent's filter as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '@/core/backend/useRequest';
import { FilterSelectionPanes, useFilterSelection } from '@/core/filterScreens/FilterSelection';
import { BarButton } from '@/core/filters/SortFilterBar';
import { ScreenBody } from '@/core/frame/Screen';
import { ScreenModal } from '@/core/modals/ScreenModal';
import { colors, divider, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { ProductDivision } from '../menu';
import { appliedFilter, loadFilterCategories, type ProductFilterData } from './filters';

interface ProductFilterModalProps {
  categoryInfo: ProductDivision;
  /**
   * Receives the complete new filter, which replaces the previous one rather than adding to it.
   */
  filterDataBack: (filter: ProductFilterData) => void;
  /** Reloads the options when the user returns to the screen. */
  flag: boolean;
}

/** The "Filter" button and its panel. */
export function ProductFilterModal({ categoryInfo, filterDataBack, flag }: ProductFilterModalProps) {
  // The modal covers the whole window, so its layer pads itself to keep the heading below the
  // status bar.
  const { top } = useSafeAreaInsets();
  const options = useRequest(loadFilterCategories, categoryInfo, { reloadOn: flag ? ['return'] : [] });
  const [isOpen, setOpen] = useState(false);
  // A successful load holds at least Brand and Price, so an empty list means that there is no data
  // yet or that the request failed. That is why the panel shows `LoadingOrError` for it.
  const categories = options.data ?? [];
  const selection = useFilterSelection(categories);
  // Hides the panel and resets no ticks.
  const close = () => setOpen(false);

  // "Clear all" changes the ticks alone, so the product list keeps its filter until this runs.
  function apply() {
    filterDataBack(appliedFilter(categories, selection.ticked));
    close();
  }

  return (
    <>
      <BarButton title="Filter" icon="options-outline" onPress={() => setOpen(true)} />
      <ScreenModal transparent aria-label="Filters" animationType="slide" visible={isOpen} onRequestClose={close}>
        <View style={[styles.layer, { paddingTop: top }]}>
          <View style={styles.panel}>
            <ScreenBody
              header={
                <View style={styles.top}>
                  <Text role="heading" variant="heading" strong>
                    Filters
                  </Text>
                  <Button kind="text" tone="danger" title="Clear all" onPress={selection.clear} />
                </View>
              }
              footer={
                <>
                  <Button kind="outline" title="CLOSE" onPress={close} />
                  <Button title="APPLY" onPress={apply} />
                </>
              }
            >
              {categories.length > 0 ? (
                <FilterSelectionPanes {...selection} />
              ) : (
                <LoadingOrError message={options.message} onRetry={options.reload} />
              )}
            </ScreenBody>
          </View>
          <Touchable style={styles.outside} aria-hidden tabIndex={-1} onPress={close} />
        </View>
      </ScreenModal>
    </>
  );
}

/**
 * In a left-to-right layout the reversed row puts the panel on the right, and `outside` fills the
 * remaining 11% on the left, where a press closes the panel.
 */
const styles = StyleSheet.create({
  /** Reversed, so that the focus goes to the panel first. */
  layer: { flex: 1, flexDirection: 'row-reverse', backgroundColor: colors.dim },
  panel: { width: '89%' },
  outside: { flex: 1 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space(2),
    paddingLeft: space(4),
    ...divider.bottom,
    backgroundColor: colors.card,
  },
});
