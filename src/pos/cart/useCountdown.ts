import { useEffect, useState } from 'react';

const duration = 120;

/** Two minutes. Each tick shows the time that was left before it, so "2 : 0" stays for the first second too. */
export function useCountdown() {
  const [isRunning, setRunning] = useState(false);
  const [hasRunOut, setRunOut] = useState(false);
  const [seconds, setSeconds] = useState(duration);

  useEffect(() => {
    if (!isRunning) return undefined;
    let left = duration;
    const timer = setInterval(() => {
      if (left > 0) {
        setSeconds(left);
        left -= 1;
      } else {
        setRunning(false);
        setRunOut(true);
      }
    }, 1000);
    return () => {
      clearInterval(timer);
      setSeconds(duration);
    };
  }, [isRunning]);

  return {
    text: `${Math.floor(seconds / 60)} : ${seconds % 60}`,
    hasRunOut,
    /** Doesn't restart a running countdown. */
    start() {
      setRunning(true);
      setRunOut(false);
    },
    stop: () => setRunning(false),
  };
}
