import { useEffect, useEffectEvent } from 'react';
import { unknownOutcomeMessage, write } from '@/core/backend/write';
import { toast } from '@/platform/feedback';
import { findPosition, type Position } from '../position';
import { timeStamp } from '../record';
import { type Attendance, trackPointBody } from './attendance';

const trackInterval = 10_000;

/** Sends the position every ten seconds from the check-in until the screen closes. A check-out doesn't stop it. */
export function useTrack(attendance: Attendance) {
  const send = useEffectEvent(async (position: Position) => {
    const point = trackPointBody(attendance, position, timeStamp());
    const { outcome } = await write('insert_update_user_attendance_field_visit_track', point, { repeatable: true });
    if (outcome === 'refused') toast('Failed to add ');
    if (outcome === 'unknown') toast(unknownOutcomeMessage);
  });

  useEffect(() => {
    if (!attendance.isCheckedIn) return undefined;
    let isOpen = true;
    const timer = setInterval(async () => {
      const position = await findPosition();
      if (position && isOpen) send(position);
    }, trackInterval);
    return () => {
      isOpen = false;
      clearInterval(timer);
    };
  }, [attendance.isCheckedIn]);
}
