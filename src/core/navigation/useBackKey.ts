import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes over Android's back key, but only while the screen is focused: screens above it can still be left. */
export function useBackKey(onPress: () => void, { enabled = true } = {}) {
  const isActive = useIsFocused() && enabled;
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      press();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
}
