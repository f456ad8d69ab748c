import { EnumTypes } from '@/core/constants/enums';
import { amountText } from '@/core/values/numbers';
import type { ItemFact } from '../documentTypes';
import type { Target } from './bodies';
import { groupOperations, takesScans } from './lineOperations';
import type { VoucherItem } from './records';
import type { Tab } from './scans';

const { VOUCHER_TYPE } = EnumTypes;

/** Its lines are listed per box, and change only by scanning. */
export const isBoxShipment = ({ voucherType, header }: Target) =>
  voucherType === VOUCHER_TYPE.voucher_shipment && Boolean(header.is_ship_box);

const isBoxed = ({ voucherType, header }: Target) =>
  (voucherType === VOUCHER_TYPE.voucher_shipment || voucherType === VOUCHER_TYPE.voucher_GRN) &&
  Boolean(header.is_ship_box);

/** Whether a pending document offers the switch between searching and scanning. */
export const offersScanMode = (target: Target, tab: Tab) => !(isBoxed(target) && tab === 'items');

/** Whether a pending document offers the scan screen. On a scanner device that takes lists of items only. */
export function offersScanScreen(target: Target, tab: Tab, isScanDevice: boolean) {
  if (isBoxed(target)) return !isScanDevice && tab === 'box';
  if (!isScanDevice) return takesScans(target.voucherType);
  const hasLocations = groupOperations(target.voucherType)?.by === 'location';
  return takesScans(target.voucherType) && tab === 'items' && !hasLocations;
}

/** What the scan screen tells the operator. */
export function scanScreenHints({ voucherType, chosen }: Target, tab: Tab) {
  const hints = (flag: 'bulk' | 'single', placeholder: string, message: string) => ({
    flag,
    extraData: { placeholder, message },
  });
  if (tab !== 'items') return hints('single', `Scan a ${tab}`, `Scan a ${tab}`);

  const groups = groupOperations(voucherType);
  if (!groups) return hints('bulk', voucherType === VOUCHER_TYPE.voucher_sales_order ? '' : 'Scan SKU/EAN', '');
  const { by, settings } = groups;
  const message = chosen ? `Selected ${by}: ${settings.titleOf(chosen)}` : `No ${by} selected`;
  return hints(by === 'box' ? 'bulk' : 'single', 'Scan SKU/EAN', message);
}

/** The field takes one code at a time: whatever follows a comma is dropped. */
export const firstCode = (text: string) => text.replace(/,.*/s, '').trim();

export function factValue(line: VoucherItem, [, field, format]: ItemFact, currency: string) {
  if (field === 'uom') return line.uom || 'NA';
  return format ? amountText(line[field], currency, format === 'bare' ? format : undefined) : String(line[field]);
}
