import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface UserGroupChipsProps {
  groups: readonly { row_id: number; name: string }[];
  value: number | undefined;
  onChange: (id: number) => void;
}

/** Chooses the user group of a tab's group chart. */
export function UserGroupChips({ groups, value, onChange }: UserGroupChipsProps) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <View role="radiogroup" aria-label="User groups" style={styles.chips}>
        {groups.map(({ row_id, name }) => {
          const isChosen = row_id === value;
          return (
            <Touchable
              key={row_id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChange(row_id)}
              style={styles.target}
            >
              <View style={[styles.chip, isChosen && styles.chosen]}>
                <Text tone={isChosen ? 'brand' : 'default'} strong={isChosen} maxFontSizeMultiplier={1.5}>
                  {name}
                </Text>
              </View>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  chips: { minHeight: touch.min, flexDirection: 'row', gap: space(2), paddingHorizontal: space(4) },
  target: { justifyContent: 'center' },
  chip: {
    paddingHorizontal: space(3),
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.chip,
    backgroundColor: colors.card,
  },
  chosen: { borderColor: colors.brand, backgroundColor: colors.brandSoft },
});
