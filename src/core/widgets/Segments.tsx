import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';

export interface SegmentsProps<Id> {
  options: readonly { id: Id; name: string }[];
  value: Id;
  onChange: (id: Id) => void;
  /** For bands in the brand's colour. */
  onBrand?: boolean;
}

/** Two or three views of the same thing, one of which shows. */
export function Segments<Id extends string | number>({ options, value, onChange, onBrand = false }: SegmentsProps<Id>) {
  return (
    <View role="tablist" style={onBrand ? styles.pills : styles.track}>
      {options.map(({ id, name }) => {
        const chosen = id === value;
        return (
          <Pressable
            key={id}
            role="tab"
            aria-selected={chosen}
            onPress={() => onChange(id)}
            style={({ pressed }) => [
              styles.part,
              onBrand && styles.pill,
              chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <Text
              style={[styles.label, onBrand && styles.labelOnBrand, chosen && styles.chosenLabel]}
              numberOfLines={1}
              maxFontSizeMultiplier={1.4}
            >
              {name}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: 3, borderRadius: radius.control, backgroundColor: colors.field },
  pills: { flexDirection: 'row', gap: space(2) },
  part: {
    flex: 1,
    minHeight: touch.min - 6,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space(2),
    borderRadius: radius.control - 2,
  },
  pill: {
    flexGrow: 0,
    flexBasis: 'auto',
    minWidth: 88,
    paddingHorizontal: space(4),
    borderWidth: 1,
    borderColor: colors.onBrand,
    borderRadius: radius.chip + 4,
  },
  chosen: { backgroundColor: colors.card },
  pressed: { opacity: 0.7 },
  label: { color: colors.textSoft, fontSize: FontSize.m },
  labelOnBrand: { color: colors.onBrand },
  chosenLabel: { color: colors.brand, fontWeight: '500' },
});
