import * as s from '@/core/values/shape';
import type { ExternalOrderItem } from '../../binOrders/orders';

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
  /** The body of a request that carried this line and got no response. */
  unconfirmedIn?: object;
};

export type Lines = readonly BinItemLine[];
export type ChangeLines = (change: (current: Lines) => Lines) => void;

export const scannedLine = (raw: RawDetails, barcode: string, binId: string): BinItemLine => ({
  ...itemDetails(raw),
  key: `${binId}/${barcode}`,
  raw,
  barcode,
  binId,
  units: 1,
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

/** The line that a scan raises, which is the first with room, or why none can be. Neither means a new line. */
export function lineToRaise(
  lines: Lines,
  { barcode, binId }: Pick<BinItemLine, 'barcode' | 'binId'>,
  { isOrder }: { isOrder: boolean },
): { line?: BinItemLine; refusal?: string } {
  const matches = lines.filter((line) => line.barcode === barcode && line.binId === binId);
  if (matches.length === 0) return isOrder ? { refusal: 'Item not concerned to this order!' } : {};
  const line = matches.find((match) => match.units + 1 <= limitOf(match));
  return line ? { line } : { refusal: limitMessage };
}

/** Sets a line's units; 0 removes the line. */
export const withUnits = (lines: Lines, { key }: BinItemLine, units: number) =>
  lines.flatMap((line) => (line.key !== key ? line : units > 0 ? { ...line, units } : []));
