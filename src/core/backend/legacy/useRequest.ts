import { useRef, useState } from 'react';
import { GetGlobalConstants } from '@/core/session/session';
import { type APICallResult, isSuccess } from '../result';
import { keepAnswer, recallAnswer } from './keptAnswers';

type State<Asked, Answer> = {
  asked?: Asked;
  /** The last good answer to what is asked now. */
  answer?: Answer;
  /** The answer is from before the app's start. */
  isRecalled: boolean;
  isLoading: boolean;
  /** Why the newest request failed. */
  message: string;
};

/**
 * What one operation answers, for screens that are no list. An answer to an earlier question never takes the newer
 * one's place; the same question asked again keeps the old answer in sight until the new one comes.
 * With a name in `keptAs`, `recall` brings back what the last session knew, while the new answer is on its way.
 */
export function useRequest<Asked, Answer>(
  request: (asked: Asked) => Promise<APICallResult<Answer>>,
  { keptAs = '' }: { keptAs?: string } = {},
) {
  const [state, setState] = useState<State<Asked, Answer>>({ isRecalled: false, isLoading: false, message: '' });
  const newest = useRef(0);

  async function load(asked: Asked) {
    newest.current += 1;
    const place = newest.current;
    setState((before) => ({
      ...(isSame(before.asked, asked) ? before : { asked, isRecalled: false }),
      isLoading: true,
      message: '',
    }));
    const { ApiTokenValue: session } = GetGlobalConstants();
    const result = await request(asked);
    if (place !== newest.current) return;
    if (isSuccess(result)) {
      setState({ asked, answer: result.Response, isRecalled: false, isLoading: false, message: '' });
      // An answer that comes after the sign-out would be kept as the next user's.
      if (keptAs && session === GetGlobalConstants().ApiTokenValue) keepAnswer(keptAs, asked, result.Response);
    } else {
      setState(({ answer, isRecalled }) => ({
        asked,
        answer: isRecalled ? undefined : answer,
        isRecalled: false,
        isLoading: false,
        message: result.StatusMessage,
      }));
    }
  }

  async function recall(asked: Asked) {
    const answer = await recallAnswer<Answer>(keptAs, asked);
    if (!answer) return;
    setState((before) => {
      const isLate = before.answer || before.message || (before.asked && !isSame(before.asked, asked));
      return isLate ? before : { ...before, asked, answer, isRecalled: true };
    });
  }

  return { ...state, load, recall };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
