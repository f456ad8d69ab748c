import { type DimensionValue, ScrollView, StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import * as s from '@/core/values/shape';
import { Badge } from '@/core/widgets/Badge';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { Colour } from './matrix';

interface ColourListProps {
  colours: readonly Colour[];
  chosen: number;
  width: DimensionValue;
  onChoose: (index: number) => void;
}

/** The grid's left column. Each colour shows how many units have been typed under it. */
export function ColourList({ colours, chosen, width, onChoose }: ColourListProps) {
  return (
    <View style={[styles.column, { width }]}>
      <Text variant="caption" tone="soft" strong style={styles.heading}>
        Color
      </Text>
      <ScrollView role="tablist" keyboardShouldPersistTaps="handled">
        {colours.map(({ name, sizes }, index) => (
          <ColourTab
            // biome-ignore lint/suspicious/noArrayIndexKey: the order is fixed, and names can be empty or repeat
            key={index}
            index={index}
            name={name}
            units={sizes.reduce((units, size) => units + s.number(size.Quantity), 0)}
            isChosen={index === chosen}
            onChoose={onChoose}
          />
        ))}
      </ScrollView>
    </View>
  );
}

type ColourTabProps = Pick<ColourListProps, 'onChoose'> & {
  index: number;
  name: string;
  units: number;
  isChosen: boolean;
};

function ColourTab({ index, name, units, isChosen, onChoose }: ColourTabProps) {
  return (
    <Touchable
      role="tab"
      aria-label={units > 0 ? `${name}, ${units}` : name}
      aria-selected={isChosen}
      onPress={() => onChoose(index)}
      style={[styles.tab, isChosen && styles.chosen]}
    >
      <Text tone={isChosen ? 'brand' : 'default'} strong={isChosen} style={styles.name}>
        {name}
      </Text>
      {units > 0 ? <Badge text={String(units)} tone="good" /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { backgroundColor: colors.field },
  heading: { padding: space(3) },
  tab: {
    minHeight: touch.button + space(4),
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: space(1),
    paddingVertical: space(2),
    paddingLeft: space(3) - 3,
    paddingRight: space(1),
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  name: { maxWidth: '100%' },
  chosen: { borderLeftColor: colors.brand, backgroundColor: colors.card },
});
