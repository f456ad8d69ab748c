import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { holdTaps, useTapsHeld } from '@/core/focus/tapHold';

/**
 * Covers the app while taps are held. `pointerEvents="none"` on the root wouldn't do: in the browser the navigators
 * turn events back on for their children, and on Android it would cancel a scroll in progress. The cover takes no
 * focus, so keyboards and hardware scanners keep working.
 */
export function TapGuard() {
  const isHeld = useTapsHeld();
  // Android flattens away a view that paints nothing, unless it isn't collapsable. In a modal that leaves the header right
  // beside this one, and its `zIndex` would lift it above.
  return (
    <View
      collapsable={false}
      style={[StyleSheet.absoluteFill, { zIndex: 2, pointerEvents: isHeld ? 'auto' : 'none' }]}
    />
  );
}

/** A modal is a window of its own, above the app's guard. Opening and closing it holds taps like a screen change. */
export function ModalTapGuard({ visible }: { visible: boolean }) {
  useEffect(() => {
    if (!visible) return undefined;
    holdTaps();
    return holdTaps;
  }, [visible]);
  return <TapGuard />;
}
