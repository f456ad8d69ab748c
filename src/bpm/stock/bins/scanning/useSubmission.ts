import { useState } from 'react';
import { firstMessage } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { refusalText, unknownOutcomeMessage, write } from '@/core/backend/write';
import { confirm, toast } from '@/platform/feedback';
import { type SubmissionName, submissions, type Target, type VerifiedLine, verify } from './submissions';
import type { Lines } from './useBinScans';

type Attempt = {
  /** While set, the other submissions aren't offered. */
  inProgress?: SubmissionName;
  error?: string;
  /** The lines of a failed verification. */
  verified?: readonly VerifiedLine[];
};

/** Confirms, verifies and sends the lines. Each leaves the list through `onSent` as soon as its request is done. */
export function useSubmission(lines: Lines, target: Target, onSent: (sent: Lines) => void) {
  const [attempt, setAttempt] = useState<Attempt>({});
  const { busy, submit } = useSubmit();
  // An empty list is never sent, so nothing else would bring the other buttons back.
  if (lines.length === 0 && attempt.inProgress) setAttempt({});

  async function run(name: SubmissionName) {
    const { missingBin, verifies } = submissions[name];
    const missing = missingBin?.(target) ?? (lines.length === 0 ? 'No items scanned' : undefined);
    if (missing) return toast(missing);

    setAttempt({ inProgress: name });
    const verified = await verify(lines, verifies);
    if (!verified.some(({ problem }) => problem)) return setAttempt(await send(name, verified, target, onSent));

    const lookupError = verified.find(({ availUnits }) => availUnits === undefined)?.problem;
    if (lookupError) toast(lookupError);
    setAttempt({ inProgress: name, error: 'Verification Failed!', verified });
  }

  return {
    ...attempt,
    busy,
    async start(name: SubmissionName) {
      setAttempt({ inProgress: attempt.inProgress });
      const message = lines.length > 1 ? submissions[name].warning : undefined;
      if (await confirm('Are you sure?', { message })) await submit(() => run(name));
    },
  };
}

/** A refused request doesn't hold up the next; a lost response does, since the connection is probably gone. */
async function send(
  name: SubmissionName,
  lines: readonly VerifiedLine[],
  target: Target,
  onSent: (sent: Lines) => void,
): Promise<Attempt> {
  const { operation, batches, done, failed, showsRefusal, staysAfterRefusal } = submissions[name];
  let refusal: { reason: string; response: unknown } | undefined;
  for (const batch of batches(lines, target)) {
    const result = await write(operation, batch.body);
    if (result.outcome === 'unknown') return { error: unknownOutcomeMessage };
    if (result.outcome === 'done') onSent(batch.lines);
    else refusal ??= result;
  }
  if (!refusal) {
    toast(done);
    return {};
  }
  const message = firstMessage(refusal.response);
  toast(showsRefusal ? `${failed} ${message}` : refusalText(failed, refusal.reason));
  return { error: showsRefusal ? message : undefined, inProgress: staysAfterRefusal ? name : undefined };
}
