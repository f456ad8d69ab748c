import { holdTaps } from '@/core/focus/tapHold';
import { duringSession, orSessionEnd, sessionNumber } from '@/core/session/lifetime';
import { accountKey } from '@/core/session/session';
import { confirm, toast } from '@/platform/feedback';
import { noteChange } from './changes';
import { whilePending } from './pending';
import { type CallOptions, GETAPICALL, POSTAPICALL, type Reader } from './requests';
import { type APICallResult, failure, firstMessage, isSuccess, mapResult } from './result';
import { inOrder } from './turns';

/**
 * Nothing has changed. The reason is '' where the backend gave none; the message always has a text to show. `response`
 * is the raw body, for refusals that carry more than a reason.
 */
export type Refusal = {
  outcome: 'refused';
  reason: string;
  message: string;
  response: unknown;
  /** The request never left the device. */
  isUnsent?: boolean;
};

type WriteResult<Data = undefined> =
  | { outcome: 'done'; data: Data; message: string }
  | Refusal
  /** The backend may have done the work. The user has been told; never report it as a failure. */
  | {
      outcome: 'unknown';
      /** The user declined to send it again, so only the earlier attempt is in doubt. */
      isDeclined?: boolean;
    };

/**
 * `read` decides what counts as done, and `identity`, `sets` or `repeatable` what counts as a repeat. By default that is
 * an equal body: while the first is in flight it is joined, and after an unknown outcome the user is asked.
 */
export type WriteOptions<Data> = {
  /** By default a status of success is enough. `anyResponse` is for operations that don't send one. */
  read?: Reader<APICallResult<Data>>;
  /** What is done only once, whatever the body holds: a task's answers, the payment of a cart. */
  identity?: unknown;
  /** What gets a new value, such as a line's quantity. A repeat does no harm and isn't questioned; the latest wins. */
  sets?: unknown;
  /**
   * For scans and steppers, where two equal writes mean two: never joined or questioned, and taps aren't held. The
   * caller shows an unknown outcome itself, next to the code or line.
   */
  repeatable?: boolean;
  /**
   * For what nobody has asked for, such as a timer's writes: no screen reloads after it, nothing waits for it, and
   * nobody is told when it is cut off.
   */
  silent?: boolean;
};

/** A record is posted; a text or number is the parameter of a GET, which is how some operations delete. */
type Payload = object | string | number;

export const unknownOutcomeMessage = 'No confirmation received. This may have been saved.';

/** The latest write about each thing, while it waits or is in flight. */
const latest = new Map<string, { body: string; result: Promise<WriteResult<unknown>> }>();
const unconfirmed = new Set<string>();

/**
 * Sends a request that changes data. Different writes with the same `identity` or `sets` go out one after the other,
 * whatever their operation. Never resolves once the session has ended.
 */
export function write<Data = undefined>(
  operation: string,
  payload: Payload,
  options?: WriteOptions<Data>,
): Promise<WriteResult<Data>> {
  const result = start(operation, payload, options);
  return duringSession(options?.silent ? result : whilePending(result));
}

function start<Data>(
  operation: string,
  payload: Payload,
  { read = statusOnly, sets, identity = sets ?? payload, repeatable = false, silent = false }: WriteOptions<Data> = {},
): Promise<WriteResult<Data>> {
  const session = sessionNumber();
  const sendNow = async () => {
    const options = { session, isWrite: !silent, quiet: true, retriesUntil: 0 };
    const result = outcomeOf(await send(operation, payload, options), read);
    if (result.outcome !== 'refused' && !silent) noteChange(result.outcome);
    return result;
  };
  if (repeatable) return sendNow();

  // Without the operation: a line that is changed, then removed, must end removed.
  const thing = thingOf(identity);
  const body = JSON.stringify([session, operation, payload]);
  const earlier = latest.get(thing);
  if (earlier?.body === body) return earlier.result as Promise<WriteResult<Data>>;

  const order = { session, after: earlier?.result, asks: sets === undefined };
  const result = sendOnce(operation + thing, sendNow, order).finally(() => {
    if (latest.get(thing)?.result === result) latest.delete(thing);
  });
  latest.set(thing, { body, result });
  return result;
}

const thingOf = (identity: unknown) => accountKey() + JSON.stringify([identity]);

/** For callers that have seen in later data what became of an unknown outcome: the next such write is no repeat. */
export function settleWrite(operation: string, identity: unknown) {
  unconfirmed.delete(operation + thingOf(identity));
}

type Action<Data> = WriteOptions<Data> & {
  /** Asked first; "No" sends nothing. */
  confirm?: { title: string } & Parameters<typeof confirm>[1];
  /** The cart or document whose quantities it sets, behind the units that are on their way. */
  of?: string;
  /** Toast for a write that is done. */
  done?: string;
  failed?: RefusalText;
};

/**
 * Shown for a refusal; the backend's reason follows it, or is shown alone. A function builds the whole text from the
 * backend's first message, which may be ''.
 */
type RefusalText = string | ((message: string) => string);

/** A double tap joins the first write, and both callers get its result. */
const toasted = new WeakSet<WriteResult<unknown>>();

/** What most buttons do: confirm if asked, write, and toast the outcome. */
export async function perform<Data = undefined>(
  operation: string,
  payload: Payload,
  { confirm: question, of, done, failed, ...options }: Action<Data> = {},
): Promise<WriteResult<Data> | { outcome: 'cancelled' }> {
  if (question && !(await duringSession(confirm(question.title, question)))) return { outcome: 'cancelled' };
  const send = () => write(operation, payload, options);
  const result = await (of ? inOrder(of, 'sets', send) : send());
  if (toasted.has(result)) return result;
  toasted.add(result);
  if (result.outcome === 'done' && done) toast(done);
  if (result.outcome === 'refused') toast(refusalText(failed, result), { merges: result.isUnsent });
  return result;
}

/** What to say of a refusal. Of a request that was never sent there is no more to say than that. */
export function refusalText(failed: RefusalText | undefined, { reason, message, response, isUnsent }: Refusal) {
  if (!failed || isUnsent) return message;
  if (typeof failed === 'function') return failed(firstMessage(response));
  return reason ? `${failed}\n${reason}` : failed;
}

async function sendOnce<Data>(
  key: string,
  sendNow: () => Promise<WriteResult<Data>>,
  { session, after, asks }: { session: number; after?: Promise<unknown>; asks: boolean },
): Promise<WriteResult<Data>> {
  if (after) await after;
  const isRepeat = asks && unconfirmed.has(key) && session === sessionNumber();
  if (isRepeat && !(await confirmRepeat())) return { outcome: 'unknown', isDeclined: true };
  const result = await sendNow();
  holdTaps();
  if (result.outcome === 'unknown' && session === sessionNumber()) {
    toast(unknownOutcomeMessage, { long: true, merges: true });
  }
  // A refused repeat says nothing about the first attempt, so the question stays.
  if (asks && result.outcome === 'unknown') unconfirmed.add(key);
  if (asks && result.outcome === 'done') unconfirmed.delete(key);
  return result;
}

let openConfirmation: Promise<boolean | undefined> | undefined;

/** Writes that are repeated together share one confirmation, within a session. */
export function confirmRepeat() {
  openConfirmation ??= orSessionEnd(
    confirm('Send again?', {
      message: 'The last attempt may have been saved. Sending it again could save it twice.',
      yes: 'Send again',
      no: 'Cancel',
    }),
  ).finally(() => {
    openConfirmation = undefined;
  });
  return openConfirmation;
}

const send = (operation: string, payload: Payload, options: CallOptions) =>
  typeof payload === 'object'
    ? POSTAPICALL(operation, JSON.stringify(payload), options)
    : GETAPICALL(operation, payload, options);

const statusOnly = (result: APICallResult): APICallResult<never> => mapResult(result, () => undefined as never);

function outcomeOf<Data>(raw: APICallResult, read: Reader<APICallResult<Data>>): WriteResult<Data> {
  const isUnsent = !isSuccess(raw) && raw.isUnsent;
  const result = isUnsent ? failure('refused', 'No connection. Nothing was sent.') : read(raw);
  if (isSuccess(result)) return { outcome: 'done', data: result.Response, message: result.StatusMessage };
  const { cause, reason, StatusMessage: message, Response: response } = result;
  return cause === 'refused' ? { outcome: 'refused', reason, message, response, isUnsent } : { outcome: 'unknown' };
}
