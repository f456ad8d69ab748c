import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { colors, divider, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface SortFilterBarProps {
  sortOptions: readonly { id: number; name: string }[];
  /** The current order. */
  sortId?: number;
  onSort?: (id: number) => void;
  /** The right half: a `BarButton` for the filter. */
  children: ReactNode;
}

/** The bar above a list of products, with the sort sheet. */
export function SortFilterBar({ sortOptions, sortId, onSort, children }: SortFilterBarProps) {
  const [isSorting, setSorting] = useState(false);
  return (
    <View style={styles.bar}>
      <BarButton title="Sort" icon="swap-vertical" onPress={() => setSorting(true)} />
      <View style={styles.divider} />
      {children}
      <ChoiceSheet
        visible={isSorting}
        onClose={() => setSorting(false)}
        title="SORT BY"
        options={sortOptions}
        value={sortId}
        onPick={(id) => onSort?.(id)}
      />
    </View>
  );
}

export function BarButton({ title, icon, onPress }: { title: string; icon: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Icon name={icon} size={18} color={colors.brand} />
      <Text tone="brand" strong>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    ...divider.bottom,
    backgroundColor: colors.card,
  },
  divider: { width: 1, marginVertical: space(3), backgroundColor: colors.line },
  button: {
    flex: 1,
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
  },
});
