import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { colors, FontSize, space, touch } from '@/core/theme';

export interface TabStripProps<Id> {
  options: readonly { id: Id; name: string }[];
  value: Id;
  onChange: (id: Id) => void;
}

/** More tabs than fit beside each other, such as the statuses of a list. */
export function TabStrip<Id extends string | number>({ options, value, onChange }: TabStripProps<Id>) {
  const strip = useRef<ScrollView>(null);
  const places = useRef(new Map<Id, number>());
  useEffect(() => showTab(strip.current, places.current.get(value)), [value]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {options.map(({ id, name }) => {
        const isChosen = id === value;
        return (
          <Pressable
            key={id}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChange(id)}
            onLayout={({ nativeEvent }) => {
              places.current.set(id, nativeEvent.layout.x);
              if (isChosen) showTab(strip.current, nativeEvent.layout.x);
            }}
            style={({ pressed }) => [styles.tab, isChosen && styles.chosen, pressed && styles.pressed]}
          >
            <Text style={[styles.name, isChosen && styles.chosenName]} maxFontSizeMultiplier={1.5}>
              {name}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/** Brings a tab into sight, with a part of the one before it. */
const showTab = (strip: ScrollView | null, x = 0) => strip?.scrollTo({ x: x - space(8) });

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginBottom: -space(3) },
  tabs: { paddingHorizontal: space(2) },
  tab: {
    minHeight: touch.min,
    justifyContent: 'center',
    paddingHorizontal: space(3),
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  chosen: { borderBottomColor: colors.brand },
  pressed: { opacity: 0.6 },
  name: { color: colors.textSoft, fontSize: FontSize.m },
  chosenName: { color: colors.text, fontWeight: '600' },
});
