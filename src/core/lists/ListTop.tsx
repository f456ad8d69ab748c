import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, divider, space } from '@/core/theme';

/** The panel above a list: a row for the search box and its buttons, and what goes below that row. */
export function ListTop({ children, below }: { children?: ReactNode; below?: ReactNode }) {
  return (
    <View style={styles.top}>
      {children ? <View style={styles.search}>{children}</View> : null}
      {below}
    </View>
  );
}

const styles = StyleSheet.create({
  top: {
    gap: space(2),
    paddingVertical: space(3),
    backgroundColor: colors.card,
    ...divider.bottom,
  },
  search: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(4) },
});
