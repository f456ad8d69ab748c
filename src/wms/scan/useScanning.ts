import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { unknownOutcomeMessage } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { scanToast } from '@/core/scanning/scanToast';
import { useLive } from '@/core/scanning/useLive';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { unconfirmedScan, useScanQueue } from '@/core/scanning/useScanQueue';
import { documentKey, linesOf, type VoucherDocument } from '../documents/header';
import { bulkRequest, takesScans } from '../items/lineOperations';
import { addsBoxes, itemsUnsupported, type ScanResult, sendChange, sendScan, type Tab, texts } from '../items/scans';
import type { ScanRequest } from '../screens';
import { type BulkResult, leftOfList } from './BulkBarcodePanel';
import { bulkCodes } from './bulkCodes';

const { VOUCHER_TYPE } = EnumTypes;

const counted = { isCounted: true, message: '' };
const failed = { isCounted: false, message: 'failed' };

/** The last refusal's messages, and every code whose response was lost. */
type Errors = { refusal: string[]; lost: string[] };

/** Sends the scan screen's codes, singly or in bulk, and collects what went wrong. Lists are kept at `place`. */
export function useScanning(params: ScanRequest, header: VoucherDocument, place: string) {
  const { voucherType } = params;
  const changes = linesOf(documentKey(params).guid);
  const navigation = useNavigation();
  const chosen = useLive(params.selectedBoxLocData);
  const [errors, setErrors] = useState<Errors>();
  const target = () => ({ voucherType, header, chosen: chosen.now() });

  const showRefusal = (refusal: string[]) => setErrors((before) => ({ lost: [], ...before, refusal }));

  function report(result: ScanResult, subject: string): ScanCountResult {
    switch (result.outcome) {
      case 'done':
        if (!(result.found && voucherType === VOUCHER_TYPE.voucher_putaway)) scanToast(texts.submitted, counted);
        return counted;
      case 'refused':
        scanToast(texts.notSubmitted, failed);
        if (voucherType !== VOUCHER_TYPE.voucher_cycle_count) showRefusal(result.messages);
        // The toast gives the reason where this screen's error band doesn't show it.
        return navigation.isFocused() && !result.isLost
          ? { ...failed, reason: result.messages[0] }
          : { ...failed, message: result.messages[0] ?? failed.message };
      case 'unknown':
        setErrors((before) => ({
          refusal: before?.refusal ?? [],
          lost: [...(before?.lost ?? []), `${subject}: ${unknownOutcomeMessage}`],
        }));
        return unconfirmedScan;
      case 'unsupported':
        showRefusal([result.reason]);
        return { ...failed, reason: result.reason };
    }
  }

  async function scan(code: string, tab: Tab) {
    const result = await sendScan(target(), tab, 'camera', code);
    if (result.outcome === 'done' && result.found) {
      if (navigation.isFocused()) {
        chosen.set(result.found);
        params.scannedBoxLocDataBackF?.(result.found);
      } else if (!addsBoxes(voucherType)) {
        // Another one may have been chosen since, and the next items must not change over.
        return { isCounted: false, message: texts.foundLate };
      }
    }
    return report(result, code);
  }

  // What is refused while the screen is open is in its field again.
  const queue = useScanQueue(
    async (text) => {
      const request = bulkRequest(target(), bulkCodes(text));
      return request ? report(await sendChange(request, { repeatable: true }), 'The list') : scan(text, 'items');
    },
    { changes, kept: leftOfList(place) },
  );

  /** For types without a bulk operation. Only refused codes remain for a retry: a lost one may have been counted. */
  async function scanEach(codes: string[]): Promise<BulkResult> {
    const results = await Promise.all(codes.map((code) => queue.add(code)));
    const isAnyLost = results.some((result) => result?.isUnconfirmed);
    const refused = codes.filter((_, index) => {
      const result = results[index];
      return result && !result.isCounted && !result.isUnconfirmed;
    });
    if (refused.length > 0) return { ...failed, remaining: `${refused.join(',')},` };
    return isAnyLost ? { ...unconfirmedScan, remaining: '' } : counted;
  }

  async function scanText(text: string): Promise<BulkResult> {
    const codes = bulkCodes(text);
    if (codes.length === 0) return failed;
    if (!takesScans(voucherType)) return report(itemsUnsupported, text);
    if (!bulkRequest(target(), codes)) return scanEach(codes);
    return (await queue.add(codes.join(', '))) ?? counted;
  }

  return {
    changes,
    scanCode: (code: string) => scan(code, params.showTab),
    scanText,
    errorLines: errors && [...errors.refusal, ...errors.lost],
    clearErrors: () => setErrors(undefined),
  };
}
