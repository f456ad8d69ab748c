import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { useReturn } from '@/core/focus/useReturn';

/** Runs whenever the date may have changed. Timers stop while a phone sleeps, so midnight alone is not enough. */
export function useDateChange(onChange: () => void) {
  const run = useEffectEvent(onChange);
  useReturn(onChange);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const waitForMidnight = () => {
      timer = setTimeout(() => {
        run();
        waitForMidnight();
      }, dayjs().endOf('day').diff() + 1000);
    };
    waitForMidnight();
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && run());
    return () => {
      clearTimeout(timer);
      subscription?.remove();
    };
  }, []);
}

/** The current day for renders, where the React Compiler would cache `dayjs()`: `periodDates(name, useToday())`. */
export function useToday() {
  const [today, setToday] = useState(() => dayjs());
  useDateChange(() => setToday((day) => (day.isSame(dayjs(), 'day') ? day : dayjs())));
  return today;
}
