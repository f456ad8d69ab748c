import { useEffect, useState } from 'react';
import type { Coordinate } from '@/platform/position';
import { findPosition } from '../position';

const readingInterval = 5000;
const degreesPerReading = 0.1;

/**
 * Reads the position once as `start`, then every five seconds while running. These readings simulate a journey: each
 * is moved further north than the last, counting from the latest start. Nothing is stored or sent.
 */
export function useSimulatedTrack({ isAllowed, isRunning }: { isAllowed: boolean; isRunning: boolean }) {
  const [start, setStart] = useState<Coordinate>();
  const [readings, setReadings] = useState<Coordinate[]>([]);

  useEffect(() => {
    if (isAllowed) findPosition().then(setStart);
  }, [isAllowed]);

  useEffect(() => {
    if (!isAllowed || !isRunning) return;
    let count = 0;
    let isStopped = false;
    const timer = setInterval(async () => {
      const position = await findPosition({ silent: true });
      if (!position || isStopped) return;
      count += 1;
      const moved = { ...position, latitude: position.latitude + count * degreesPerReading };
      setReadings((before) => [...before, moved]);
    }, readingInterval);
    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  }, [isAllowed, isRunning]);

  return { start, points: start ? [start, ...readings] : readings };
}
