import { unknownOutcomeMessage } from '@/core/backend/write';
import { useScanQueue } from '@/core/scanning/useScanQueue';
import { toast } from '@/platform/feedback';
import { sendScan, texts } from './scans';
import type { ItemLists } from './useItemLists';

/** Sends the codes of the item screen's field. The lines renew by themselves after each write. */
export function useFieldScans({ target, tab, groups, choose }: ItemLists) {
  return useScanQueue(async (code) => {
    const result = await sendScan(target, tab, 'field', code);
    switch (result.outcome) {
      case 'done':
        toast(texts.submitted);
        if (result.found) {
          choose(result.found);
          groups.renew();
        }
        return undefined;
      case 'refused':
        toast(texts.notSubmitted);
        return { isCounted: false, message: result.messages[0] ?? texts.error };
      case 'unknown':
        return { isCounted: false, message: unknownOutcomeMessage };
      case 'unsupported':
        return { isCounted: false, message: result.reason };
    }
  });
}
