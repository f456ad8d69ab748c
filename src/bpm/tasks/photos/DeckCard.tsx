import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors, radius, shadow, space } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';

/** Where a card is: beneath the others, on top, or dealt. */
export const stages = { beneath: 0, top: 1, dealt: 2 } as const;

/** A number, since the animation runs on a thread that can't call the app's functions. */
const depth = space(8);

interface DeckCardProps {
  uri: string;
  label: string;
  stage: (typeof stages)[keyof typeof stages];
  /** Which way it leaves: -1 to the left, 1 to the right. */
  side: number;
  onLeft: () => void;
}

/** A photo in a deck. It animates to the given stage. */
export function DeckCard({ uri, label, stage, side, onLeft }: DeckCardProps) {
  const { width, height } = useWindowDimensions();
  const progress = useSharedValue<number>(stage);

  const leave = useEffectEvent(onLeft);
  useEffect(() => {
    progress.set(
      withTiming(stage, { duration: 260 }, (isFinished) => {
        if (isFinished && stage === stages.dealt) scheduleOnRN(leave);
      }),
    );
  }, [stage, progress]);

  const place = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      opacity: interpolate(at, [1, 2], [1, 0], 'clamp'),
      transform: [
        { translateX: interpolate(at, [1, 2], [0, side * width], 'clamp') },
        { translateY: interpolate(at, [0, 1], [depth, 0], 'clamp') },
        { rotate: `${interpolate(at, [1, 2], [0, side * 12], 'clamp')}deg` },
        { scale: interpolate(at, [0, 1], [0.94, 1], 'clamp') },
      ],
    };
  });

  return (
    <Animated.View style={[styles.card, place]} aria-hidden={stage !== stages.top}>
      <Picture
        uri={uri}
        label={label}
        fit="scale-down"
        style={[styles.picture, { width: width - 50, height: (height * 5) / 8 }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    maxHeight: '100%',
    paddingVertical: space(3),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.card,
    ...shadow,
  },
  picture: { flexShrink: 1, borderRadius: 0, backgroundColor: colors.card },
});
