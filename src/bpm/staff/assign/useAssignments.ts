import { useState } from 'react';
import { write } from '@/core/backend/write';
import { toast } from '@/platform/feedback';
import { type Assignment, assignmentBody, assignToasts } from './assignment';

export type Outcome = Awaited<ReturnType<typeof write>>;

/** Assigns a shift to several targets and keeps each outcome, so that a retry skips those that are done. */
export function useAssignments(targetIds: readonly number[], flag: string) {
  const [outcomes, setOutcomes] = useState<ReadonlyMap<number, Outcome>>(new Map());

  /** Resolves with whether every target now has the shift. */
  async function assign(assignment: Assignment) {
    const pending = targetIds.filter((id) => outcomes.get(id)?.outcome !== 'done');
    if (pending.length === 0) return false;

    const latest = new Map(outcomes);
    const send = async (id: number) =>
      latest.set(id, await write('insert_update_shift_assigned', assignmentBody(assignment, flag, id)));
    if (hasAny(outcomes, 'unknown')) {
      // Each repeat is confirmed first, and Android shows one dialog at a time.
      for (const id of pending) await send(id);
    } else {
      await Promise.all(pending.map(send));
    }
    setOutcomes(latest);

    if (hasAny(latest, 'refused')) toast(assignToasts.failed);
    const isComplete = !hasAny(latest, 'refused') && !hasAny(latest, 'unknown');
    if (isComplete) toast(assignToasts.done);
    return isComplete;
  }

  return { outcomes, assign };
}

const hasAny = (outcomes: ReadonlyMap<number, Outcome>, wanted: Outcome['outcome']) =>
  [...outcomes.values()].some(({ outcome }) => outcome === wanted);
