import { StyleSheet, View } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { isAtHour, slots, todayAt } from './booking';

/** Shortcuts to the full hours, four to a row. */
export function SlotGrid({ time, onChange }: { time?: Date; onChange: (time: Date) => void }) {
  return (
    <View role="radiogroup" aria-label="Time slots" style={styles.grid}>
      {slots.map(({ hour, name }) => {
        const checked = isAtHour(time, hour);
        return (
          <View key={hour} style={styles.cell}>
            <Touchable
              role="radio"
              aria-checked={checked}
              onPress={() => onChange(todayAt(hour))}
              style={[styles.slot, checked && styles.checked]}
            >
              <Text tone={checked ? 'onBrand' : 'default'} strong={checked} center>
                {name}
              </Text>
            </Touchable>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space(1) },
  cell: { width: '25%', padding: space(1) },
  slot: {
    minHeight: touch.min,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.control,
  },
  checked: { borderColor: colors.goodText, backgroundColor: colors.goodText },
});
