import { useState } from 'react';

/** Which of a screen's modals is open. */
export function useModal<Name extends string>() {
  const [opening, setOpening] = useState<{ name: Name }>();
  return {
    name: opening?.name,
    open: (name: Name) => setOpening({ name }),
    /** Closes only the opening of its own render, so a request that ends late leaves a newer one alone. */
    close: () => setOpening((current) => (current === opening ? undefined : current)),
  };
}
