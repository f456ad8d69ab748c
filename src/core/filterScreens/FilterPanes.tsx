import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { colors, space, touch } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface CategoryPanesProps<Category extends string> {
  categories: readonly Category[];
  current: Category;
  onOpen: (category: Category) => void;
  /** Marks a category that has choices. */
  isChosen: (category: Category) => boolean;
  /** Shows the names in capitals, in a pane that is wide enough for them. */
  capitals?: boolean;
  /** The choices of the current category. */
  children: ReactNode;
}

interface FilterPanesProps<Category extends string> extends CategoryPanesProps<Category> {
  onClear: () => void;
  onApply: () => void;
}

/** The frame of every filter screen. */
export function FilterPanes<Category extends string>({ onClear, onApply, ...panes }: FilterPanesProps<Category>) {
  return (
    <Screen
      title="FILTER BY"
      footer={
        <>
          <Button kind="outline" title="CLEAR ALL" onPress={onClear} />
          <Button title="APPLY" onPress={onApply} />
        </>
      }
    >
      <CategoryPanes {...panes} />
    </Screen>
  );
}

/** What to filter by on the left, what to choose on the right. */
export function CategoryPanes<Category extends string>({
  categories,
  current,
  onOpen,
  isChosen,
  capitals = false,
  children,
}: CategoryPanesProps<Category>) {
  return (
    <View style={styles.panes}>
      <View style={[styles.left, capitals && styles.wide]}>
        <ScrollView role="tablist" keyboardShouldPersistTaps="handled">
          {categories.map((category) => (
            <CategoryRow
              key={category}
              name={capitals ? category.toUpperCase() : category}
              isOpen={category === current}
              isChosen={isChosen(category)}
              onPress={() => onOpen(category)}
            />
          ))}
        </ScrollView>
      </View>
      <View style={styles.right}>{children}</View>
    </View>
  );
}

type CategoryRowProps = { name: string; isOpen: boolean; isChosen: boolean; onPress: () => void };

function CategoryRow({ name, isOpen, isChosen, onPress }: CategoryRowProps) {
  return (
    <Touchable role="tab" aria-selected={isOpen} onPress={onPress} style={[styles.category, isOpen && styles.open]}>
      <Text tone={isOpen ? 'brand' : 'default'} strong={isOpen} style={styles.name}>
        {name}
      </Text>
      {isChosen && !isOpen ? <View role="img" aria-label="chosen" style={styles.dot} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row' },
  left: { width: '30%', backgroundColor: colors.field },
  wide: { minWidth: 144 },
  right: { flex: 1, backgroundColor: colors.card },
  category: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingVertical: space(2),
    paddingLeft: space(3),
    paddingRight: space(2),
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  open: { backgroundColor: colors.card, borderLeftColor: colors.brand },
  name: { flex: 1 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.brand },
});
