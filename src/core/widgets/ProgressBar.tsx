import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { percentOf } from '@/core/values/percentOf';

interface ProgressBarProps {
  value: number;
  /** What `value` counts up to. */
  of?: number;
  color?: string;
  /** Accessibility label. */
  label?: string;
}

export function ProgressBar({ value, of = 1, color = colors.good, label = 'Progress' }: ProgressBarProps) {
  const percent = Math.min(percentOf(value, of), 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={styles.track}
    >
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, overflow: 'hidden', borderRadius: 3, backgroundColor: colors.line },
  done: { height: '100%', borderRadius: 3 },
});
