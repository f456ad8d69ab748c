/*
 * Checks when scanning is offered, which hints the scan screen gets, and how scanned text is split
 * into codes. The first two depend on document type, open tab and header or chosen group; the last
 * needs only the text.
 */
import { bulkCodes } from '../scan/bulkCodes';
import { firstCode, offersScanMode, offersScanScreen, scanScreenHints } from './rules';

test.each([
  // Type, is_ship_box, tab: scan mode, scan screen on a scanner device, scan screen on a phone.
  [7, false, 'items', [true, true, true]],
  [20, false, 'items', [true, true, true]],
  [9, false, 'box', [true, false, true]],
  [9, false, 'items', [true, true, true]],
  [8, false, 'location', [true, false, true]],
  [6, false, 'items', [true, false, true]],
  [11, true, 'box', [true, false, true]],
  [11, true, 'items', [false, false, false]],
  [11, false, 'items', [true, true, true]],
  [2, true, 'items', [false, false, false]],
  [2, false, 'items', [true, true, true]],
  [15, false, 'items', [true, false, false]],
] as const)('scanning offered for type %d, boxed: %s, on the %s tab', (voucherType, is_ship_box, tab, expected) => {
  const target = { voucherType, header: { is_ship_box } };
  expect([
    offersScanMode(target, tab),
    offersScanScreen(target, tab, true),
    offersScanScreen(target, tab, false),
  ]).toEqual(expected);
});

// On the tab of boxes or locations both texts ask for one. On the items tab the message names the
// choice or its absence, and stays empty for types 7 and 2.
test.each([
  [9, 'items', { box_code: 'B1' }, 'bulk', 'Scan SKU/EAN', 'Selected box: B1'],
  [11, 'items', undefined, 'bulk', 'Scan SKU/EAN', 'No box selected'],
  [9, 'box', undefined, 'single', 'Scan a box', 'Scan a box'],
  [8, 'items', { location_name: 'Top', location_code: 'T' }, 'single', 'Scan SKU/EAN', 'Selected location: Top(T)'],
  [6, 'location', undefined, 'single', 'Scan a location', 'Scan a location'],
  [7, 'items', undefined, 'bulk', '', ''],
  [2, 'items', undefined, 'bulk', 'Scan SKU/EAN', ''],
] as const)('hints for type %d on the %s tab', (voucherType, tab, chosen, flag, placeholder, message) => {
  const hints = scanScreenHints({ voucherType, header: {}, chosen }, tab);
  expect(hints).toEqual({ flag, extraData: { placeholder, message } });
});

// `firstCode` doesn't skip an empty start: `,A` gives an empty string, not `A`. `bulkCodes` drops
// blanks but keeps duplicates, and line breaks vanish without separating, so `A\nB` becomes `AB`.
test('the field takes the first code, the bulk panel all of them', () => {
  expect([' A123 , B456', ',A', '  ,A'].map(firstCode)).toEqual(['A123', '', '']);
  expect(['A, B,,A\r\n', 'A\nB', ' , '].map(bulkCodes)).toEqual([['A', 'B', 'A'], ['AB'], []]);
});
