import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Runs each time the user comes back to the screen, but not when it opens: `useReturn(list.renew)`. */
export function useReturn(onReturn: () => void) {
  const navigation = use(NavigationContext);
  const run = useEffectEvent(onReturn);
  useEffect(() => {
    let wasLeft = false;
    const stops = [
      navigation?.addListener('blur', () => {
        wasLeft = true;
      }),
      navigation?.addListener('focus', () => wasLeft && run()),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [navigation]);
}

/** Runs when the app returns to the foreground on this screen: after a night, it would still show yesterday. */
export function useWake(onWake: () => void) {
  const navigation = use(NavigationContext);
  const run = useEffectEvent(onWake);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && navigation?.isFocused() !== false) run();
    });
    return () => subscription?.remove();
  }, [navigation]);
}
