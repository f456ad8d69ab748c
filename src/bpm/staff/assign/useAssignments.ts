import { useState } from 'react';
import { write } from '@/core/backend/write';
import { toast } from '@/platform/feedback';
import {
  type Assignment,
  type AssignmentForm,
  assignmentBody,
  assignmentIdentity,
  assignmentOf,
  assignToasts,
} from './assignment';

export type Outcome = Awaited<ReturnType<typeof write>>;

/** A user or store, with the outcome of the last attempt for it. */
export type Assignee = { id: number; name: string; result?: Outcome };

const keyOf = (assignment: object) => JSON.stringify(assignment);

const isDone = ({ result }: Assignee) => result?.outcome === 'done';

/**
 * Assigns what the form says to several targets and keeps each outcome, so that a retry skips those that are done. A
 * changed form is another assignment, which nobody has yet.
 */
export function useAssignments(targets: readonly Assignee[], flag: string, form: AssignmentForm) {
  const [attempt, setAttempt] = useState<{ key: string; assignees: readonly Assignee[] }>();
  const assignees = attempt?.key === keyOf(assignmentOf(form)) ? attempt.assignees : targets;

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
    setAttempt({ key: keyOf(assignment), assignees: latest });

    // The toast names them too, because the panel may have been closed meanwhile.
    const refused = latest.filter(({ result }) => result?.outcome === 'refused').map(({ name }) => name);
    if (refused.length > 0) toast(`${assignToasts.failed}\n${refused.join(', ')}`);
    const isComplete = latest.every(isDone);
    if (isComplete) toast(assignToasts.done);
    return isComplete;
  }

  return { assignees, assign };
}
