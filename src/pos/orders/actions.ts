import { toast } from '@/platform/feedback';
import { outputPdf } from './documentPdf';
import type { DocumentKind, DocumentRow } from './kinds/documentKinds';

/** For a button that the backend has no operation for. */
export const reportUnavailable = (action: string) => toast(`${action} is not available for this document`);

export async function outputDocument(output: 'print' | 'share', kind: DocumentKind, row: DocumentRow) {
  const pdf = kind.pdf?.(row);
  if (pdf) await outputPdf(output, pdf);
  else reportUnavailable('A PDF');
}
