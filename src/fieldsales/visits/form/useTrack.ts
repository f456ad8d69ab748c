import { useEffect, useEffectEvent, useRef } from 'react';
import { write } from '@/core/backend/write';
import { request_access_fine_location_runtime_permission } from '@/core/device/permissions';
import { toast } from '@/platform/feedback';
import type { Coordinate } from '@/platform/position';
import { findPosition } from '../../position';
import { timeStamp } from '../record';
import { type Attendance, trackPointBody } from './attendance';

const trackInterval = 10_000;

const problems = { refused: 'Failed to add ', unknown: 'No confirmation received for your location.' };

/**
 * Sends the position every ten seconds from the check-in until the screen closes. A check-out doesn't stop it, but
 * Android suspends the timer while the app is in the background or the display is off.
 */
export function useTrack(attendance: Attendance, lookUpGuid: () => void) {
  const lastOutcome = useRef('done');

  const send = useEffectEvent(async (position: Coordinate) => {
    // Otherwise one failed look-up after the check-in would leave the whole day's points without their record.
    if (!attendance.guid) lookUpGuid();
    const point = trackPointBody(attendance, position, timeStamp());
    const { outcome } = await write('insert_update_user_attendance_field_visit_track', point, {
      repeatable: true,
      silent: true,
    });
    // One toast for a run of failures, not one every ten seconds.
    if (outcome !== 'done' && outcome !== lastOutcome.current) toast(problems[outcome]);
    lastOutcome.current = outcome;
  });

  useEffect(() => {
    if (!attendance.isCheckedIn) return undefined;
    let isOpen = true;
    // The user may have allowed it for the last time only. The readings don't ask.
    request_access_fine_location_runtime_permission();
    const timer = setInterval(async () => {
      const position = await findPosition({ silent: true });
      if (position && isOpen) send(position);
    }, trackInterval);
    return () => {
      isOpen = false;
      clearInterval(timer);
    };
  }, [attendance.isCheckedIn]);
}
