import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { colors } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';

const frame = { width: 200, height: 160, viewBox: '0 0 200 160', 'aria-hidden': true };

export const Tick = () => <Icon name="checkmark-circle" size={96} color={colors.goodText} />;

const balloons = [
  { x: 62, y: 62, color: colors.good },
  { x: 138, y: 60, color: colors.star },
  { x: 100, y: 42, color: colors.brand },
];

export const Balloons = () => (
  <Svg {...frame}>
    <Confetti />
    {balloons.map(({ x, y, color }) => (
      <G key={color}>
        <Path d={`M${x} ${y + 34}Q${x} 120 100 154`} stroke={colors.border} fill="none" />
        <Path d={`M${x} ${y + 28}l-5 8h10z`} fill={color} />
        <Ellipse cx={x} cy={y} rx={24} ry={30} fill={color} />
        <Ellipse cx={x - 10} cy={y - 12} rx={4} ry={7} fill={colors.card} opacity={0.4} />
      </G>
    ))}
  </Svg>
);

export const Cup = () => (
  <Svg {...frame}>
    <Confetti />
    <Path d="M68 38H48q0 36 28 40M132 38h20q0 36-28 40" stroke={colors.star} strokeWidth={7} fill="none" />
    <Path d="M66 24h68v36q0 32-28 38v18h12v10H82v-10h12V98q-28-6-28-38z" fill={colors.star} />
    <Path d="M100 40l5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z" fill={colors.card} />
    <Rect x={70} y={126} width={60} height={20} rx={4} fill={colors.brand} />
  </Svg>
);

const confetti = [
  [16, 30, colors.accent],
  [24, 104, colors.danger],
  [46, 134, colors.star],
  [180, 24, colors.danger],
  [184, 92, colors.good],
  [158, 128, colors.accent],
] as const;

const Confetti = () => confetti.map(([x, y, color]) => <Circle key={x} cx={x} cy={y} r={4} fill={color} />);
