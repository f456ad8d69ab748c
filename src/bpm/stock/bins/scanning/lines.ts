import type { APICallResult } from '@/core/backend/result';
import { sum } from '@/core/values/money';
import * as s from '@/core/values/shape';
import type { ExternalOrderItem } from '../../binOrders/orders';
import type { SubmissionName } from './submissions';

const itemDetails = s.record({
  itemId: s.text,
  style: s.text,
  brandName: s.text,
  itemDescription: s.text,
  /** Colour and size. */
  diff1: s.text,
  diff2: s.text,
  imageURL: s.text,
});

/** The item details unconverted, because "Add" and "Replace" send them back whole. */
export const rawDetails = s.record({ itemId: s.unknown });
type RawDetails = s.Of<typeof rawDetails>;

/** One item with its counted units. */
export type BinItemLine = s.Of<typeof itemDetails> & {
  /** Unique in the list. An order may have several lines of the same item and bin. */
  key: string;
  raw: RawDetails;
  barcode: string;
  binId: string;
  units: number;
  /** Only on the lines of an order. */
  order?: { orderQuantity: number; pickedQuantity: number };
  /** The request that it went out with, and that got no response. */
  unconfirmed?: LostRequest;
};

type ItemInBin = Pick<BinItemLine, 'barcode' | 'itemId' | 'binId'>;

export type LostRequest = {
  name: SubmissionName;
  identity: object;
  /** Succeeds with undefined when the backend's figures don't tell. */
  wasDone: () => Promise<APICallResult<boolean | undefined>>;
};

export type Lines = readonly BinItemLine[];
/** Returns the changed lines. */
export type ChangeLines = (change: (current: Lines) => Lines) => Lines;

export const scannedLine = (raw: RawDetails, barcode: string, binId: string): BinItemLine => ({
  ...itemDetails(raw),
  key: `${binId}/${barcode}`,
  raw,
  barcode,
  binId,
  units: 1,
});

const storedLines = s.list({ key: s.text, raw: rawDetails, barcode: s.text, binId: s.text, units: s.number });

export const keptLines: s.Shape<BinItemLine[]> = (value) =>
  storedLines(value).map(({ key, raw, barcode, binId, units }) => ({
    ...scannedLine(raw, barcode, binId),
    key,
    units,
  }));

/** An order's lines with the units that were kept of them, unless they have been picked since. */
export const withKept = (order: Lines, kept: Lines): Lines =>
  order.map((line) => {
    const units = kept.find(({ key, barcode }) => key === line.key && barcode === line.barcode)?.units ?? 0;
    return units <= limitOf(line) ? { ...line, units } : line;
  });

/** An order line's `item_id` is its barcode. */
export const linesToPick = (items: readonly ExternalOrderItem[]): BinItemLine[] =>
  items.map(({ item_id, bin_id, item_description, diff1, diff2, image_url, ...item }, index) => ({
    ...scannedLine(
      rawDetails({ itemId: item_id, itemDescription: item_description, diff1, diff2, imageURL: image_url }),
      item_id,
      bin_id,
    ),
    key: String(index),
    units: 0,
    order: { orderQuantity: item.order_quantity, pickedQuantity: item.picked_quantity },
  }));

export const limitOf = ({ order }: BinItemLine) =>
  order ? order.orderQuantity - order.pickedQuantity : Number.POSITIVE_INFINITY;

export const limitMessage = 'Already reached full qty!';

/** An item's lines in one bin. It can have several codes, and an order several lines of it. */
const linesOf = (lines: Lines, { barcode, itemId, binId }: ItemInBin) =>
  lines.filter((line) => line.binId === binId && (line.barcode === barcode || (itemId && line.itemId === itemId)));

/** What all lines take of an item from its bin once this line has that many units. */
export const totalWith = (lines: Lines, line: BinItemLine, units: number) =>
  units + sum(linesOf(lines, line).map((other) => (other.key === line.key ? 0 : other.units)));

/** The line that a scan raises, which is the first with room, or why none can be. Neither means a new line. */
export function lineToRaise(
  lines: Lines,
  scanned: ItemInBin,
  { isOrder }: { isOrder: boolean },
): { line?: BinItemLine; refusal?: string } {
  const matches = linesOf(lines, scanned);
  if (matches.length === 0) return isOrder ? { refusal: 'Item not concerned to this order!' } : {};
  const line = matches.find((match) => match.units + 1 <= limitOf(match));
  return line ? { line } : { refusal: limitMessage };
}

/** Sets a line's units; 0 removes the line. */
export const withUnits = (lines: Lines, { key }: BinItemLine, units: number) =>
  lines.flatMap((line) => (line.key !== key ? line : units > 0 ? { ...line, units } : []));
