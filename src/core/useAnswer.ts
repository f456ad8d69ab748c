import { useRef, useState } from 'react';
import { type APICallResult, isSuccess } from './requests';

type State<Asked, Answer> = {
  asked?: Asked;
  /** The last good answer to what is asked now. */
  answer?: Answer;
  isLoading: boolean;
  /** Why the newest request failed. */
  message: string;
};

/**
 * What one operation answers, for screens that are no list. An answer to an earlier question never takes the newer
 * one's place; the same question asked again keeps the old answer in sight until the new one comes.
 */
export function useAnswer<Asked, Answer>(request: (asked: Asked) => Promise<APICallResult<Answer>>) {
  const [state, setState] = useState<State<Asked, Answer>>({ isLoading: false, message: '' });
  const newest = useRef(0);

  async function load(asked: Asked) {
    newest.current += 1;
    const place = newest.current;
    setState((before) => ({
      asked,
      answer: isSame(before.asked, asked) ? before.answer : undefined,
      isLoading: true,
      message: '',
    }));
    const result = await request(asked);
    if (place !== newest.current) return;
    setState((before) => ({
      ...before,
      isLoading: false,
      ...(isSuccess(result) ? { answer: result.Response } : { message: result.StatusMessage }),
    }));
  }

  const { answer, isLoading, message } = state;
  return { answer, isLoading, message, load };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
