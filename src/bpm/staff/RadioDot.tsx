import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/core/theme';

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
