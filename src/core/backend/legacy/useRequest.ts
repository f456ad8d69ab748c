import { useRef, useState } from 'react';
import { type APICallResult, isSuccess } from '../result';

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
export function useRequest<Asked, Answer>(request: (asked: Asked) => Promise<APICallResult<Answer>>) {
  const [state, setState] = useState<State<Asked, Answer>>({ isLoading: false, message: '' });
  const newest = useRef(0);

  async function load(asked: Asked) {
    newest.current += 1;
    const place = newest.current;
    setState((before) => ({
      ...(isSame(before.asked, asked) ? before : { asked }),
      isLoading: true,
      message: '',
    }));
    const result = await request(asked);
    if (place !== newest.current) return;
    if (isSuccess(result)) {
      setState({ asked, answer: result.Response, isLoading: false, message: '' });
    } else {
      setState(({ answer }) => ({
        asked,
        answer,
        isLoading: false,
        message: result.StatusMessage,
      }));
    }
  }

  return { ...state, load };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
