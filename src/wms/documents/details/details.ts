import { EnumTypes } from '@/core/constants/enums';
import { documentType } from '../../documentTypes';
import type { VoucherDocument } from '../header';
import type { VoucherRequest } from '../listRow';

export type PartyLine = readonly [label: string, name?: string | null];

/** A document with a distributor names it and its retailer in place of the partner and the origin. */
export function partyLines(
  { voucherType, voucherDataFromList }: VoucherRequest,
  header: VoucherDocument = {},
): PartyLine[] {
  if (!documentType(voucherType).hasParties) return [];
  if (Number(header.vendor_id) > 0) {
    return [
      ['Distributor:', header.vendor_name],
      ['Retailer:', voucherDataFromList?.secondary_partner],
      ['Ship To:', header.primary_destination_warehouse_name],
    ];
  }
  return [
    ['Partner:', header.primary_partner_name],
    ['Pick From:', header.primary_origin_warehouse_name],
    ['Delivery To:', header.primary_destination_warehouse_name],
  ];
}

/** Only a sale order offers its invoice before the header has loaded. */
export const offersInvoice = (voucherType: number, header?: VoucherDocument) =>
  voucherType === EnumTypes.VOUCHER_TYPE.voucher_sales_order ||
  Boolean(documentType(header?.voucher_type ?? 0).hasInvoice);
