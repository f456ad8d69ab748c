/*
 * Sends one code either as an audit count or as a received carton, depending on `flag`, and turns
 * the reply into a result with a message. Both ways separate a refusal, which is reported as not
 * counted, from an unknown outcome, which becomes `unconfirmedScan`.
 */
import { listUnder } from '@/core/backend/responses';
import { refusalText, write } from '@/core/backend/write';
import { scanToast } from '@/core/scanning/scanToast';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { unconfirmedScan } from '@/core/scanning/useScanQueue';
import { currentUser } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { vibrate } from '@/platform/vibrate';
import type { StockScreens } from '../screens';

type ScanParams = StockScreens['BPMAuditScan'];

/** Sends one code, and reports the result by toast and vibration. */
export async function sendScan(params: ScanParams, code: string) {
  // Dropping the zero of "0" leaves nothing.
  if (!code.trim()) return undefined;
  // Only the carton branch trims the code; a count sends it as it was scanned.
  const result = params.flag === 'grn' ? await receiveCarton(code) : await count(params, code);
  // No toast, but a typed code stays listed instead of vanishing as if it was received.
  if (!result) return unconfirmedScan;
  scanToast(result.message, { isCounted: result.isCounted, long: params.flag === 'grn' });
  // The two lengths let the user feel whether the code counted without looking at the screen.
  vibrate(result.isCounted ? 500 : 1000);
  return result;
}

async function count(
  { scanType, stockAuditId = 0, facilityId = 0 }: Extract<ScanParams, { flag: 'audit' }>,
  code: string,
): Promise<ScanCountResult> {
  // Reverse scanning uses the same operation with a quantity of -1, so one scan takes back one
  // piece.
  const body = {
    voucher_row_id: stockAuditId,
    search_text: code,
    scanned_quantity: scanType === 'remove' ? -1 : 1,
    origin_facility_id: facilityId,
    company_code: currentUser().CompanyCode,
    facility_row_id: facilityId,
  };
  const result = await write('insert_cycle_count_item', body, { repeatable: true });
  if (result.outcome === 'done') return { isCounted: true, message: 'Counted!' };
  if (result.outcome === 'unknown') return unconfirmedScan;
  // The reason given for the refusal comes first, and the result's own message fills in when that
  // is empty.
  const message = refusalText((reason) => `Not Counted! and ${reason || result.message}`, result);
  return { isCounted: false, message };
}

/** Resolves with undefined when the backend says nothing about the carton. */
async function receiveCarton(code: string): Promise<ScanCountResult | undefined> {
  const result = await write(
    'quick_recieve_items_in_container',
    { facility_guid: currentUser().StoreGuid, asn: code.trim() },
    { repeatable: true, read: listUnder('data', { status: s.text }) },
  );
  if (result.outcome === 'unknown') return unconfirmedScan;
  if (result.outcome === 'refused') return { isCounted: false, message: refusalText(() => 'Invalid carton!!', result) };
  // One code stands for one carton, so only the first row is read. An empty list leaves `carton`
  // undefined.
  const [carton] = result.data;
  if (!carton) return undefined;
  // The comparison ignores case. Any other status is taken as received earlier, which still counts
  // as a success and differs only in the message.
  const isNew = carton.status.toLowerCase() === 'received';
  return { isCounted: true, message: isNew ? 'Stock received successfully!!' : 'Carton already received!!' };
}
