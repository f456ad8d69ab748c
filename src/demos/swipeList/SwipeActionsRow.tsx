import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colors, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { tell } from '@/platform/feedback';

const actionWidth = 64;

/** `offset` is how far to the right an action lies while the row is closed. */
const rightActions = [
  { label: 'More', color: colors.textSoft, offset: 3 * actionWidth },
  { label: 'Flag', color: colors.warning, offset: 2 * actionWidth },
  { label: 'More', color: colors.danger, offset: actionWidth },
];

/** Reveals "Archive" when swiped to the right, and three actions when swiped to the left. */
export function SwipeActionsRow({ children }: { children: ReactNode }) {
  return (
    <Swipeable
      friction={2}
      leftThreshold={30}
      rightThreshold={40}
      renderLeftActions={(_, translation, row) => <Archive translation={translation} onPress={() => row.close()} />}
      renderRightActions={(progress, _, row) => (
        <>
          {/* The right panel lies over the left one even while it is invisible, and would swallow taps on "Archive". */}
          <Touchable aria-hidden tabIndex={-1} onPress={() => row.close()} style={StyleSheet.absoluteFill} />
          <View style={styles.panel}>
            {rightActions.map((action) => (
              <RightAction
                key={action.offset}
                {...action}
                progress={progress}
                onPress={() => {
                  row.close();
                  tell(action.label);
                }}
              />
            ))}
          </View>
        </>
      )}
    >
      {children}
    </Swipeable>
  );
}

function Archive({ translation, onPress }: { translation: SharedValue<number>; onPress: () => void }) {
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(translation.get(), [0, 50, 100, 101], [-20, 0, 0, 1]) }],
  }));
  return (
    <Touchable onPress={onPress} style={styles.archive}>
      <Animated.View style={[styles.underlined, slide]}>
        <Text variant="large" tone="onBrand">
          Archive
        </Text>
      </Animated.View>
    </Touchable>
  );
}

type RightActionProps = (typeof rightActions)[number] & { progress: SharedValue<number>; onPress: () => void };

function RightAction({ label, color, offset, progress, onPress }: RightActionProps) {
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset * (1 - progress.get()) }] }));
  return (
    <Animated.View style={slide}>
      <Touchable onPress={onPress} style={[styles.action, { backgroundColor: color }]}>
        <Text variant="large" tone="onBrand" maxFontSizeMultiplier={1.3}>
          {label}
        </Text>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  archive: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', backgroundColor: colors.brand },
  underlined: { marginLeft: space(4), paddingBottom: space(1), borderBottomWidth: 1, borderBottomColor: colors.star },
  panel: { flexDirection: 'row', pointerEvents: 'box-none' },
  action: { flex: 1, width: actionWidth, alignItems: 'center', justifyContent: 'center' },
});
