import { useState } from 'react';
import { write } from '@/core/backend/write';
import { toast } from '@/platform/feedback';
import { type Assignment, assignmentBody, assignmentIdentity, assignToasts } from './assignment';

export type Outcome = Awaited<ReturnType<typeof write>>;

/** A user or store, with the outcome of the last attempt for it. */
export type Assignee = { id: number; name: string; result?: Outcome };

const isDone = ({ result }: Assignee) => result?.outcome === 'done';

/** Assigns a shift to several targets and keeps each outcome, so that a retry skips those that are done. */
export function useAssignments(targets: readonly Assignee[], flag: string) {
  const [attempted, setAttempted] = useState<readonly Assignee[]>();
  const assignees = attempted ?? targets;

  /** Resolves with whether every target now has the shift. */
  async function assign(assignment: Assignment) {
    if (assignees.length === 0) return false;

    const send = (id: number) => {
      const body = assignmentBody(assignment, flag, id);
      return write('insert_update_shift_assigned', body, { identity: assignmentIdentity(body) });
    };
    const latest = await Promise.all(
      assignees.map(async (one) => (isDone(one) ? one : { ...one, result: await send(one.id) })),
    );
    setAttempted(latest);

    // The toast names them too, because the panel may have been closed meanwhile.
    const refused = latest.filter(({ result }) => result?.outcome === 'refused').map(({ name }) => name);
    if (refused.length > 0) toast(`${assignToasts.failed}\n${refused.join(', ')}`);
    const isComplete = latest.every(isDone);
    if (isComplete) toast(assignToasts.done);
    return isComplete;
  }

  return { assignees, assign };
}
