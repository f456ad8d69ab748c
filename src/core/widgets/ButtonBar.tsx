import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, space } from '@/core/theme';

/** The main buttons at the thumb's end of a screen or panel, side by side in equal parts. */
export function ButtonBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const buttons =
    isValidElement<{ children?: ReactNode }>(children) && children.type === Fragment
      ? children.props.children
      : children;
  return (
    <View style={[styles.bar, { paddingBottom: space(3) + bottom }]}>
      {Children.map(buttons, (button) => (button ? <View style={styles.part}>{button}</View> : null))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: space(3),
    paddingTop: space(3),
    paddingHorizontal: space(4),
    backgroundColor: colors.card,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  part: { flex: 1 },
});
