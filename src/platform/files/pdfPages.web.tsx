import { useEffect, useEffectEvent } from 'react';
import type { PdfPagesProps } from './pdfPages';

/** The browser shows PDF documents itself, though not in a sandboxed frame. */
export function PdfPages({ uri, onError }: PdfPagesProps) {
  const fail = useEffectEvent(() => onError?.());

  // An <embed> reports no errors, so the address is probed. Another origin's response is opaque and counts as found.
  useEffect(() => {
    const probe = new AbortController();
    fetch(uri, { mode: 'no-cors', signal: probe.signal }).then(
      (response) => response.status >= 400 && fail(),
      () => probe.signal.aborted || fail(),
    );
    return () => probe.abort();
  }, [uri]);

  return <embed type="application/pdf" title="Document" src={uri} style={{ flex: 1, width: '100%' }} />;
}
