import { useState } from 'react';
import { tell } from '@/platform/feedback';
import { mandatoryMessage } from './FormField';

/** The message of each field that has one, or `true` for a mandatory field that is missing. */
export type FieldErrors<Field extends PropertyKey> = { [Name in Field]?: boolean | string };

/** A field's error shows once it has been edited, and every field's from the first validation on. */
export function useFieldErrors<Field extends PropertyKey>(errors: FieldErrors<Field>) {
  const [shown, setShown] = useState<readonly Field[] | 'all'>([]);

  return {
    errorOf(field: Field): string | undefined {
      const error: boolean | string | undefined = errors[field];
      if (!error || (shown !== 'all' && !shown.includes(field))) return undefined;
      return error === true ? mandatoryMessage : error;
    },

    showError: (field: Field) =>
      setShown((before) => (before === 'all' || before.includes(field) ? before : [...before, field])),

    hideErrors: () => setShown([]),

    /** Whether all mandatory fields are filled; alerts if not. */
    validate() {
      setShown('all');
      const isFilled = !Object.values(errors).includes(true);
      if (!isFilled) tell('Please, fill mandatory fields!!');
      return isFilled;
    },
  };
}
