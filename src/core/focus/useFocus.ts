import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';

/** Runs each time the screen gains focus, also when it opens. To load data, use `useRequest`. */
export function useFocus(onFocus: () => void) {
  'use no memo';
  const run = useEffectEvent(onFocus);
  // Must stay the same function, or the effect runs at every render. The React Compiler would make it depend on `run`.
  useFocusEffect(
    useCallback(() => {
      run();
    }, []),
  );
}
