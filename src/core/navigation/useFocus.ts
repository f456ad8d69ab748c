import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Runs each time the screen comes into sight, also when it opens: `useFocus(() => counts.load(period))`.
 * With `wakes` it runs when the app itself comes back, too: a phone that lay aside overnight still shows yesterday.
 */
export function useFocus(onFocus: () => void, { wakes = false } = {}) {
  const run = useEffectEvent(onFocus);
  // Must stay the same function, or the effect runs at every render.
  useFocusEffect(
    useCallback(() => {
      run();
      if (!wakes) return undefined;
      const watch = AppState.addEventListener('change', (state) => {
        if (state === 'active') run();
      });
      return () => watch.remove();
    }, [wakes]),
  );
}
