import { useState } from 'react';

/** What a screen's modal is open for, such as a record or one of several names; undefined while it is closed. */
export function useModal<Subject>() {
  const [opening, setOpening] = useState<{ subject: Subject }>();
  return {
    subject: opening?.subject,
    open: (subject: Subject) => setOpening({ subject }),
    /** Closes only the opening of its own render, so a request that ends late leaves a newer one alone. */
    close: () => setOpening((current) => (current === opening ? undefined : current)),
  };
}
