import { Pressable, StyleSheet, Text } from 'react-native';
import { openByName, type ScreenName } from '@/core/navigation/navigation';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';

export interface FilterButtonProps<Filter> {
  /** The screen that changes the filter. */
  screen: ScreenName;
  filter: Filter;
  onApply: (filter: Filter) => void;
  /** What else that screen wants to know. */
  params?: object;
}

/** The way from a list to its filter, beside the search box. */
export function FilterButton<Filter>({ screen, filter, onApply, params }: FilterButtonProps<Filter>) {
  return (
    <Pressable
      role="button"
      aria-label="Filter"
      onPress={() => openByName(screen, { ...params, filterData: filter, filterCallBack: onApply })}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.text} maxFontSizeMultiplier={1.3}>
        Filter
      </Text>
      <Icon name="chevron-down" size={18} color={colors.brand} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(1), paddingLeft: space(2) },
  pressed: { opacity: 0.6 },
  text: { color: colors.brand, fontSize: FontSize.m, fontWeight: 'bold' },
});
