import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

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
