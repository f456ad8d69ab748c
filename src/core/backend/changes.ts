import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** A write that was done, or one whose outcome is unknown. */
type Change = 'done' | 'unknown';

/** Photos, notifications and most calls take the user out of the app for less, all day long. */
const longAbsence = 60_000;

const listeners = new Set<(change: Change) => void>();

/** `write` calls this; screens don't need to. */
export function noteChange(change: Change = 'done') {
  for (const listener of [...listeners]) listener(change);
}

let leftAt = Number.POSITIVE_INFINITY;
AppState.addEventListener('change', (state) => {
  if (state !== 'active') leftAt = Date.now();
  // Colleagues have gone on meanwhile.
  else if (Date.now() - leftAt >= longAbsence) noteChange('unknown');
});

/**
 * Runs after a write that has or may have changed data, and after a long absence from the app. A screen in the background
 * runs it once, when it is focused again, so a burst of scans doesn't reload the counters behind it.
 */
export function useChanges(onChange: () => void, { only }: { only?: Change } = {}) {
  const navigation = use(NavigationContext);
  const run = useEffectEvent(onChange);
  useEffect(() => {
    let isStale = false;
    const catchUp = () => {
      if (!isStale || navigation?.isFocused() === false) return;
      isStale = false;
      run();
    };
    const listener = (change: Change) => {
      if (!only || change === only) isStale = true;
      catchUp();
    };
    listeners.add(listener);
    const stop = navigation?.addListener('focus', catchUp);
    return () => {
      listeners.delete(listener);
      stop?.();
    };
  }, [navigation, only]);
}
