import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { colors, space } from '@/core/theme';
import { percentOf } from '@/core/values/percentOf';

interface ArcGaugeProps {
  value: number;
  target: number;
  size?: number;
  color?: string;
  /** Accessibility label. */
  label?: string;
  /** The figures in the middle. */
  children?: ReactNode;
}

const stroke = 16;
const sweep = 250;

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

export function ArcGauge({
  value,
  target,
  size = 220,
  color = colors.good,
  label = 'Progress',
  children,
}: ArcGaugeProps) {
  const percent = percentOf(value, target);
  const middle = size / 2;
  const round = Math.PI * (size - stroke);
  const length = (round * sweep) / 360;
  const arc = {
    cx: middle,
    cy: middle,
    r: (size - stroke) / 2,
    fill: 'none',
    strokeWidth: stroke,
    strokeLinecap: 'round' as const,
    strokeDasharray: [length, round],
    transform: `rotate(${270 - sweep / 2} ${middle} ${middle})`,
  };

  const share = Math.min(percent, 100) / 100;
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.set(withTiming(share, { duration: 600 }));
  }, [share, shown]);
  const filled = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - shown.get()) }));

  return (
    // The arc is open below, so its box is shorter than the circle.
    <View style={{ width: size, height: size * 0.82 }}>
      <View
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(Math.min(percent, 100))}
        style={styles.arc}
      >
        <Svg width={size} height={size}>
          <Circle {...arc} stroke={colors.line} />
          {percent > 0 ? <AnimatedCircle {...arc} stroke={color} animatedProps={filled} /> : null}
        </Svg>
      </View>
      <View style={[styles.middle, { paddingHorizontal: stroke + space(3) }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  arc: { position: 'absolute', top: 0, left: 0 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: space(4) },
});
