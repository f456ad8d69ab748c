import { minus, sum } from '@/core/values/money';
import { amountText, GetRoundOffValue } from '@/core/values/numbers';
import type { Margin } from './product';

/** The discount in percent of the list price; undefined without one. */
export const discountOf = (mrp: number, price: number) =>
  mrp > price ? GetRoundOffValue((minus(mrp, price) / mrp) * 100) : undefined;

export type GstRule = (gst: Margin['gst_info']) => number;

/** Between states the tax is IGST; within one it is split into CGST and SGST. */
export const totalGst: GstRule = (gst) => gst.igst_percentage || sum([gst.cgst_percentage, gst.sgst_percentage]);

export const igstOnly: GstRule = (gst) => gst.igst_percentage;

/** A margin's wholesale price, with what it is made of. */
export const wholesaleLine = ({ margin_price, gst_info }: Margin, currency: string, gstOf: GstRule) =>
  `WSP: ${amountText(margin_price, currency)} (${amountText(gst_info.taxable_price, currency, 'bare')}+${gstOf(gst_info)}% GST)`;
