import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '@/core/theme';

/** Buttons side by side, in equal parts. */
export function ButtonRow({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <View style={[styles.row, style]}>
      {Children.map(children, (button) => (button ? <View style={styles.part}>{button}</View> : null))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(3) },
  part: { flex: 1 },
});
