import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Text } from './Text';

export type Tone = 'brand' | 'good' | 'warning' | 'danger' | 'neutral';

export interface BadgeProps {
  text: string;
  tone?: Tone;
}

/** A status pill. */
export function Badge({ text, tone = 'neutral' }: BadgeProps) {
  return (
    <Text variant="caption" center style={[styles.badge, tones[tone]]} numberOfLines={2} maxFontSizeMultiplier={1.5}>
      {text}
    </Text>
  );
}

/** The first line of a record, with its status at the end, or below where the two don't fit side by side. */
export function LineWithBadge({ badge, children }: { badge?: BadgeProps; children: ReactNode }) {
  if (!badge?.text) return children;
  return (
    <View style={styles.line}>
      <View style={styles.text}>{children}</View>
      <Badge {...badge} />
    </View>
  );
}

const tones = StyleSheet.create({
  brand: { backgroundColor: colors.brandSoft, color: colors.brand },
  good: { backgroundColor: colors.goodSoft, color: colors.goodText },
  warning: { backgroundColor: colors.warningSoft, color: colors.warning },
  danger: { backgroundColor: colors.dangerSoft, color: colors.danger },
  neutral: { backgroundColor: colors.field, color: colors.textSoft },
});

const styles = StyleSheet.create({
  badge: {
    overflow: 'hidden',
    paddingHorizontal: space(2),
    paddingVertical: 3,
    borderRadius: 6,
    fontWeight: '500',
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space(3), rowGap: space(1) },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
});
