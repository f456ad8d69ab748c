import { isSuccess } from '@/core/backend/result';
import { sum } from '@/core/values/money';
import { storeFields } from '../bins';
import { type Effect, inBin, pickedOf } from './effects';
import type { BinItemLine } from './lines';
import { loadUnits, reasonOf } from './lookups';

/** Where the lines go; '' for what isn't chosen. */
export type Target = { fromBinId: string; toBinId: string; orderGuid: string };

export type VerifiedLine = BinItemLine & { availUnits?: number; problem?: string };

/** One request, and the lines that leave the list when it is done. */
type Batch = { body: object; lines: readonly VerifiedLine[]; effect: Effect };

type Submission = {
  title: string;
  operation: string;
  /** Added to the question when there are several lines. */
  warning?: string;
  /** Returns the toast for a bin that is missing. */
  missingBin?: (target: Target) => string | undefined;
  /** "known" needs the bin's units of every line; "enough" also needs them to cover the line. */
  verifies?: 'known' | 'enough';
  batches: (lines: readonly VerifiedLine[], target: Target) => Batch[];
  done: string;
  failed: string;
  /** A refusal's message stays on screen. */
  showsRefusal?: boolean;
  /** A refusal's message shows under the line that it is about. */
  marksRefusedLines?: boolean;
  /** After a refusal, this stays the only button. */
  staysAfterRefusal?: boolean;
};

export type SubmissionName = 'transfer' | 'pick' | 'add' | 'reduce' | 'replace';

const inOneBin = {
  missingBin: ({ toBinId }: Target) => (toBinId ? undefined : 'Please select bin!!'),
  showsRefusal: true,
};

const allItems =
  (effectOn: (first: VerifiedLine) => Effect): Submission['batches'] =>
  (lines, { toBinId }) => {
    const items = lines.map(({ raw, barcode, units, binId, availUnits }) => ({
      ...raw,
      barcode,
      units,
      binId,
      availUnits,
    }));
    const body = { ...storeFields(), binId: toBinId, items };
    return lines.slice(0, 1).map((first) => ({ lines, body, effect: effectOn(first) }));
  };

const takesOut = (line: VerifiedLine) => inBin(line, -line.units, line.availUnits);

export const submissions: Record<SubmissionName, Submission> = {
  transfer: {
    title: 'Submit',
    operation: 'transfer_units_of_items_from_bin_to_bin',
    missingBin: ({ fromBinId, toBinId }) => (fromBinId && toBinId ? undefined : 'Please select from and to bins!!'),
    verifies: 'known',
    batches: (lines, { fromBinId, toBinId }) =>
      lines.map((line) => ({
        lines: [line],
        body: { ...storeFields(), fromBinId, toBinId, itemId: line.raw.itemId, units: line.units, priority: 1 },
        effect: takesOut(line),
      })),
    done: 'Transferred Successfully!!',
    failed: 'Failed to transfer!!',
    marksRefusedLines: true,
  },
  pick: {
    title: 'Submit Pick',
    operation: 'pick_external_order',
    verifies: 'known',
    batches(lines, { orderGuid }) {
      const items = lines.map(({ itemId, binId, units }) => ({
        item_id: itemId,
        bin_id: binId,
        picked_quantity: units,
      }));
      const effect = pickedOf(orderGuid, sum(lines.map(({ units }) => units)));
      return [{ lines, body: { guid_id: orderGuid, order_items: items }, effect }];
    },
    done: 'Pick submitted Successfully!!',
    failed: 'Failed to submit pick!!',
  },
  add: {
    ...inOneBin,
    title: 'Add',
    operation: 'add_items_to_bin_in_store',
    batches: allItems((line) => inBin(line, line.units)),
    done: 'Added Successfully!!',
    failed: 'Failed to add!!',
    staysAfterRefusal: true,
  },
  reduce: {
    ...inOneBin,
    title: 'Reduce',
    operation: 'reduce_items_to_bin_in_store',
    warning: 'Only first item units can be reduced at a time!',
    verifies: 'enough',
    batches: (lines, { toBinId }) =>
      lines.slice(0, 1).map((line) => {
        const { raw, units, barcode } = line;
        return {
          lines: [line],
          body: { ...storeFields(), binId: toBinId, itemId: raw.itemId, units, barcode, priority: 1 },
          effect: takesOut(line),
        };
      }),
    done: 'Reduced Successfully!!',
    failed: 'Failed to reduce!!',
  },
  replace: {
    ...inOneBin,
    title: 'Replace',
    operation: 'replace_units_of_items_in_bin',
    verifies: 'known',
    batches: allItems(({ availUnits = 0, ...line }) => inBin(line, line.units - availUnits, availUnits)),
    done: 'Replaced Successfully!!',
    failed: 'Failed to replace!!',
  },
};

/** Looks up each line in its own bin, one request at a time and also after a failure. */
export async function verify(lines: readonly BinItemLine[], rule: Submission['verifies']) {
  const verified: VerifiedLine[] = [];
  for (const line of lines) verified.push({ ...line, ...(rule && (await verifyLine(line, rule))) });
  return verified;
}

async function verifyLine(line: BinItemLine, rule: Submission['verifies']) {
  const stock = await loadUnits(line);
  if (!isSuccess(stock)) return { problem: reasonOf(stock) };
  const availUnits = stock.Response.units;
  const isShort = rule === 'enough' && availUnits < line.units;
  return { availUnits, problem: isShort ? `Avail units is only ${availUnits}` : undefined };
}
