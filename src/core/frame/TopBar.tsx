import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { reportStrayCode } from '@/core/focus/reportStrayCode';
import { logError } from '@/core/log';
import { colors, FontSize, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { FirstButton } from '@/platform/ui/FirstButton';

/** Content for either end of a bar: an element or a render function. */
export type Slot = ReactNode | (() => ReactNode);

export const renderSlot = (slot: Slot) => (typeof slot === 'function' ? slot() : slot);

export interface BackProps {
  navigation?: { goBack(): void };
  /** What the back button does instead of going back, such as closing a panel. */
  backBtnHandle?: () => void;
}

/** The height of every top bar: one fourteenth of the window, and at least a touch target with some margin. */
function useTopBarHeight() {
  return Math.round(Math.max(touch.button + 4, useWindowDimensions().height / 14));
}

/** The brand-coloured band behind every header. `padded` keeps icon buttons at its ends off the edges. */
export function TopBar({ padded, children }: { padded?: boolean; children: ReactNode }) {
  return (
    <View style={[styles.band, padded && styles.padded, { height: useTopBarHeight() }]}>
      {/* Or a hand scanner's Enter would press "Back" wherever no field has the focus. */}
      <FirstButton onPress={reportStrayCode} />
      {children}
    </View>
  );
}

export function BackButton({ navigation, backBtnHandle }: BackProps) {
  const goBack = () => {
    try {
      if (backBtnHandle) backBtnHandle();
      else if (navigation) navigation.goBack();
      else logError('No screen to go back from', 'Back button');
    } catch (error) {
      logError(error, 'Back button');
    }
  };
  return (
    <IconButton icon="chevron-back" label="Back" size={FontSize.headerIcon} color={colors.onBrand} onPress={goBack} />
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.brand,
    elevation: 1,
    zIndex: 1,
  },
  padded: { paddingHorizontal: space(2) },
});
