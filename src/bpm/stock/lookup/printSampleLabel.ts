import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { logError } from '@/core/log';
import { screenInFront } from '@/core/navigation/navigation';
import { toast } from '@/platform/feedback';
import { downloadBase64 } from '@/platform/files/download';
import { cacheFile, printFile } from '@/platform/files/files';
import { isWebAddress } from '@/platform/links';
import { settings } from '@/settings';

/** Prints the fixed sample label, whatever the backend returns for it. On failure it tells the user. */
export async function printSampleLabel() {
  const { productId, address } = settings.sampleLabel;
  const isStillInFront = screenInFront();
  const body = { Type: 1, Forlabels: 2, Items: [{ ProductId: productId, Quantity: 1 }] };
  await post('Bringbarcodeprintdata', body, envelope({}));
  try {
    if (!isWebAddress(address)) throw new Error('The build has no sample label');
    const label = await cacheFile('label.pdf', await downloadBase64(address));
    if (!isStillInFront()) return false;
    await printFile(label);
    return true;
  } catch (error) {
    logError(error, 'printSampleLabel');
    toast('Failed to print');
    return false;
  }
}
