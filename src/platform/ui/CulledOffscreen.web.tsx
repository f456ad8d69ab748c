import { useEffect, useState } from 'react';
import type * as Native from './CulledOffscreen';

/** A browser hit-tests every view of the page about eight times for one tap, unless it may skip those off screen. */
export const CulledOffscreen: typeof Native.CulledOffscreen = ({ children }) => {
  // A skipped item keeps its last height. It needs one layout first, or scrolling to an item would miss it.
  const [isMeasured, setMeasured] = useState(false);
  useEffect(() => {
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setMeasured(true));
    });
    return () => cancelAnimationFrame(frame);
  }, []);

  return <div style={{ ...item, contentVisibility: isMeasured ? 'auto' : 'visible' }}>{children}</div>;
};

// The margin leaves room for a card's shadow.
const item = { containIntrinsicHeight: 'auto 100px', overflowClipMargin: '4px' };
