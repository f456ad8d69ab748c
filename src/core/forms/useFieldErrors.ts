import { useState } from 'react';
import { tell } from '@/platform/feedback';
import { mandatoryMessage } from './FormField';

/** Takes for each mandatory field whether it is missing. Errors show from the first failed validation on. */
export function useMandatoryFields<Field extends PropertyKey>(missing: Partial<Record<Field, boolean>>) {
  const [showsErrors, setShowsErrors] = useState(false);

  return {
    errorOf: (field: Field) => (showsErrors && missing[field] ? mandatoryMessage : undefined),

    /** Whether all are filled; alerts if not. */
    validate() {
      if (!Object.values(missing).includes(true)) return true;
      setShowsErrors(true);
      tell('Please, fill mandatory fields!!');
      return false;
    },
  };
}
