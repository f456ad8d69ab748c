import { useRef } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';

/**
 * Searches for one code at a time; one that is submitted meanwhile comes next. `isCurrent` tells whether the field still
 * holds the code, since what was found for it must not show under another.
 */
export function useCodeSearch(find: (code: string, isCurrent: () => boolean) => Promise<unknown>) {
  const { busy, submit } = useSubmit();
  const current = useRef('');
  const wanted = useRef('');

  return {
    busy,
    setCode(code: string) {
      current.current = code;
    },
    async search(code = current.current) {
      wanted.current = code;
      await submit(async () => {
        for (let searched: string | undefined; searched !== wanted.current; ) {
          searched = wanted.current;
          if (searched.trim()) await find(searched, () => searched === current.current);
        }
      });
    },
  };
}
