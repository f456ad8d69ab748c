import type { PdfPagesProps } from './pdfPages';

/** The browser shows PDF documents itself, though not in a sandboxed frame. */
export function PdfPages({ uri }: PdfPagesProps) {
  return <embed type="application/pdf" title="Document" src={uri} style={{ flex: 1, width: '100%' }} />;
}
