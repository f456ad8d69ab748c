import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CategoryPanes } from '@/core/filters/FilterPanes';
import { Option } from '@/core/forms/Option';
import { space } from '@/core/theme';
import { toggled } from '@/core/values/toggled';
import type { FilterCategory, FilterChoice } from './filters';

/** The open category and the ticked choices. Both are matched by identity, so new categories start afresh. */
export function useFilterSelection(categories: FilterCategory[]) {
  const [opened, setOpened] = useState<FilterCategory>();
  const [ticked, setTicked] = useState<FilterChoice[]>([]);
  return {
    categories,
    current: categories.find((category) => category === opened) ?? categories[0],
    ticked,
    open: (category: FilterCategory | undefined) => setOpened(category),
    toggle: (choice: FilterChoice) => setTicked(toggled(ticked, choice)),
    clear: () => {
      setTicked([]);
      setOpened(undefined);
    },
  };
}

export function FilterSelectionPanes({
  categories,
  current,
  ticked,
  open,
  toggle,
}: ReturnType<typeof useFilterSelection>) {
  if (!current) return null;
  const named = (name: string) => categories.find((category) => category.name === name);
  return (
    <CategoryPanes
      categories={categories.map(({ name }) => name)}
      current={current.name}
      onOpen={(name) => open(named(name))}
      isChosen={(name) => ticked.some((choice) => named(name)?.choices.includes(choice))}
    >
      <ScrollView key={current.name} contentContainerStyle={styles.choices}>
        {current.choices.map((choice, index) => (
          <Option
            // biome-ignore lint/suspicious/noArrayIndexKey: labels can repeat
            key={index}
            multiple
            name={choice.label}
            checked={ticked.includes(choice)}
            onPress={() => toggle(choice)}
          />
        ))}
      </ScrollView>
    </CategoryPanes>
  );
}

const styles = StyleSheet.create({ choices: { paddingVertical: space(1), paddingHorizontal: space(4) } });
