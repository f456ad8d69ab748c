import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Button } from '@/core/widgets/Button';

export interface FilterPanesProps<Category extends string> {
  categories: readonly Category[];
  current: Category;
  onOpen: (category: Category) => void;
  /** Puts a mark at a category, so that its choices aren't forgotten. */
  isChosen: (category: Category) => boolean;
  onClear: () => void;
  onApply: () => void;
  /** The choices of the current category. */
  children: ReactNode;
}

/** The frame of every filter: what to filter by on the left, what to choose on the right. */
export function FilterPanes<Category extends string>({
  categories,
  current,
  onOpen,
  isChosen,
  onClear,
  onApply,
  children,
}: FilterPanesProps<Category>) {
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
      <View style={styles.panes}>
        <View style={styles.left}>
          <ScrollView role="tablist">
            {categories.map((category) => (
              <CategoryRow
                key={category}
                name={category}
                isOpen={category === current}
                isChosen={isChosen(category)}
                onPress={() => onOpen(category)}
              />
            ))}
          </ScrollView>
        </View>
        <View style={styles.right}>{children}</View>
      </View>
    </Screen>
  );
}

type CategoryRowProps = { name: string; isOpen: boolean; isChosen: boolean; onPress: () => void };

function CategoryRow({ name, isOpen, isChosen, onPress }: CategoryRowProps) {
  return (
    <Pressable
      role="tab"
      aria-selected={isOpen}
      onPress={onPress}
      style={({ pressed }) => [styles.category, isOpen && styles.open, pressed && styles.pressed]}
    >
      <Text style={[styles.name, isOpen && styles.openName]}>{name}</Text>
      {isChosen && !isOpen ? <View role="img" aria-label="chosen" style={styles.dot} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row' },
  left: { width: '30%', backgroundColor: colors.field },
  right: { flex: 1, backgroundColor: colors.card },
  category: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingVertical: space(2),
    paddingHorizontal: space(3),
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  open: { backgroundColor: colors.card, borderLeftColor: colors.brand },
  pressed: { opacity: 0.6 },
  name: { flex: 1, color: colors.text, fontSize: FontSize.m },
  openName: { color: colors.brand, fontWeight: '600' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.accent },
});
