import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { colors } from '@/core/theme';

/** Removes the item, or appends it: the list keeps the order of the taps. */
export const toggled = <Item,>(items: readonly Item[], item: Item) =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item];

/** A list's select mode and the selected ids, which outlive the mode, reloads and searches. */
export function useSelection<Id>() {
  const [isOn, setOn] = useState(false);
  const [ids, setIds] = useState<readonly Id[]>([]);
  return {
    isOn,
    ids,
    toggle: (id: Id) => setIds((before) => toggled(before, id)),
    modeSwitch: (
      <HeaderButton title="Select" icon="checkmark-circle-outline" checked={isOn} onPress={() => setOn(!isOn)} />
    ),
  };
}

/** A row's selection mark. Decorative: the row carries the role and state. */
export function RadioDot({ selected, style }: { selected: boolean; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.ring, selected && styles.selected, style]}>
      {selected ? <View style={styles.dot} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.textSoft,
    borderRadius: 10,
  },
  selected: { borderColor: colors.brand },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.brand },
});
