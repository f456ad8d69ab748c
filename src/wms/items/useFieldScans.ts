import { unknownOutcomeMessage } from '@/core/backend/write';
import { useReturn } from '@/core/focus/useReturn';
import { scanToast } from '@/core/scanning/scanToast';
import { useScanQueue } from '@/core/scanning/useScanQueue';
import { toast } from '@/platform/feedback';
import { sendScan, texts } from './scans';
import type { ItemLists } from './useItemLists';

/** Sends the codes of the item screen's field. The lines renew by themselves after each write. */
export function useFieldScans({ scanTarget, groups, choose, showFirstTab }: ItemLists) {
  const { add, pending, failures, clearFailures, isIdle } = useScanQueue(async (code) => {
    const { target, tab } = scanTarget();
    const result = await sendScan(target, tab, 'field', code);
    switch (result.outcome) {
      case 'done':
        scanToast(texts.submitted, { isCounted: true });
        if (result.found) {
          choose(result.found);
          groups.renew();
        }
        return undefined;
      case 'refused':
        scanToast(texts.notSubmitted, { isCounted: false });
        return { isCounted: false, message: result.messages[0] ?? texts.error };
      case 'unknown':
        scanToast(unknownOutcomeMessage, { isCounted: false });
        return { isCounted: false, message: unknownOutcomeMessage };
      case 'unsupported':
        return { isCounted: false, message: result.reason };
    }
  });

  useReturn(() => isIdle() && showFirstTab());

  /** Waiting codes belong to the tab and the box or location that they were scanned for, and will change quantities. */
  function unlessSending(change: () => void) {
    if (isIdle()) change();
    else toast('Please wait until the scanned codes have been sent.');
  }

  return { add, pending, failures, clearFailures, unlessSending };
}
