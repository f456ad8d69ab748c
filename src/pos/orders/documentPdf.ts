import { RNFetchBlobGETCALL } from '@/core/files/downloads';
import { logError } from '@/core/log';
import { screenInFront } from '@/core/navigation/navigation';
import { toast } from '@/platform/feedback';
import { printFile } from '@/platform/files/files';
import { share } from '@/platform/files/share';

const pdfOperations = { order: 'get_posorder_data_pdf', return: 'get_posreturn_data_pdf' } as const;

export type PdfDocument = { flag: keyof typeof pdfOperations; guid: string; number: string };

const outputs = {
  print: printFile,
  share: (path: string) => share({ files: [path], type: 'application/pdf' }),
};

/** Downloads an order's invoice or a return's credit note, then prints or shares it. On failure it tells the user. */
export async function outputPdf(output: keyof typeof outputs, { flag, guid, number }: PdfDocument) {
  const isStillInFront = screenInFront();
  const file = await RNFetchBlobGETCALL(pdfOperations[flag], `${guid}/1`, { fileName: number });
  if (!file || !isStillInFront()) return;
  try {
    await outputs[output](file.path);
  } catch (error) {
    logError(error, 'outputPdf');
    toast(`Failed to ${output}`);
  }
}
