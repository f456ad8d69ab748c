import { StyleSheet } from 'react-native';
import { openByName } from '@/core/navigation/navigation';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { FilterScreen } from './listFilters';

interface FilterButtonProps<Filter> {
  /** The screen that changes the filter. */
  screen: FilterScreen<NoInfer<Filter>>;
  filter: Filter;
  onApply: (filter: Filter) => void;
  /** Further route parameters of that screen. */
  params?: object;
}

/** Opens a list's filter screen. */
export function FilterButton<Filter>({ screen, filter, onApply, params }: FilterButtonProps<Filter>) {
  return (
    <Touchable
      aria-label="Filter"
      onPress={() => openByName(screen, { ...params, filterData: filter, filterCallBack: onApply })}
      style={styles.button}
    >
      <Text tone="brand" strong maxFontSizeMultiplier={1.3}>
        Filter
      </Text>
      <Icon name="chevron-down" size={18} color={colors.brand} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(1), paddingLeft: space(2) },
});
