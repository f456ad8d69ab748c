import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Text } from './Text';

type CountBadgeProps = { count?: number; max?: boolean; showsZero?: boolean };

/**
 * A count on the top right corner of its parent, which should be the icon's own box. Hidden at 0 by default, and always
 * while it isn't known.
 * Decorative: put the count in the button's label too.
 */
export function CountBadge({ count, max, showsZero = false }: CountBadgeProps) {
  if (count === undefined) return null;
  const isCapped = max ?? count > 99;
  if (!isCapped && !showsZero && !(count >= 1)) return null;
  return (
    <View style={styles.anchor} aria-hidden>
      <Text variant="caption" tone="onBrand" strong center style={styles.pill} allowFontScaling={false}>
        {isCapped ? '99+' : Math.trunc(count)}
      </Text>
    </View>
  );
}

const size = 18;

const styles = StyleSheet.create({
  // Wider than the longest pill, which would otherwise wrap at the icon's width.
  anchor: { position: 'absolute', top: -7, right: -20, width: 40, alignItems: 'center', pointerEvents: 'none' },
  pill: {
    minWidth: size,
    lineHeight: size,
    paddingHorizontal: space(1),
    overflow: 'hidden',
    borderRadius: size / 2,
    backgroundColor: colors.danger,
  },
});
