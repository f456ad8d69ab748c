import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface SegmentsProps<Id> {
  options: readonly { id: Id; name: string; icon?: string }[];
  value: Id;
  onChange: (id: Id) => void;
  /** Renders as pills, for a brand-coloured background. */
  onBrand?: boolean;
}

/** Switches between two or three views of the same data. */
export function Segments<Id extends string | number>({ options, value, onChange, onBrand = false }: SegmentsProps<Id>) {
  const idleColor = onBrand ? colors.onBrand : colors.textSoft;
  return (
    <View role="tablist" style={onBrand ? styles.pills : styles.track}>
      {options.map(({ id, name, icon }) => {
        const selected = id === value;
        const color = selected ? colors.brand : idleColor;
        return (
          <Touchable
            key={id}
            role="tab"
            aria-label={name}
            aria-selected={selected}
            onPress={() => onChange(id)}
            style={[styles.segment, onBrand ? styles.pill : styles.inTrack, selected && styles.selected]}
          >
            {icon ? <Icon name={icon} size={18} color={color} /> : null}
            <Text style={[styles.name, { color }]} numberOfLines={1} maxFontSizeMultiplier={1.4}>
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', borderRadius: radius.control, backgroundColor: colors.field },
  pills: { flexDirection: 'row', gap: space(2) },
  segment: {
    minHeight: touch.min,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  // The border is the track's inset, so that the whole height takes taps.
  inTrack: {
    flexGrow: 1,
    paddingHorizontal: space(2),
    borderWidth: 3,
    borderColor: colors.field,
    borderRadius: radius.control,
  },
  pill: {
    minWidth: 80,
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderColor: colors.onBrand,
    borderRadius: touch.min / 2,
  },
  selected: { backgroundColor: colors.card },
  name: { flexShrink: 1, fontWeight: '500' },
});
