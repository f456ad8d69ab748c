import { GetCorrespondingKey } from '@/core/values/lookups';
import { EnumTypes } from './enums';

type VoucherTypeName = keyof typeof EnumTypes.VOUCHER_TYPE;

/** A kind of warehouse document. The other voucher types belong to other modules; "direct" is the lack of a source. */
export type DocumentKind = Exclude<
  VoucherTypeName,
  'voucher_direct' | 'Portal_Master' | 'payments' | 'Company' | 'back_store_sr'
>;

/** Has a row for every kind, so that none is forgotten. A kind that a table doesn't concern is undefined in it. */
export type DocumentTable<Row> = Readonly<Record<DocumentKind, Row>>;

/** The row of a document's `voucher_type`. */
export function rowOf<Row>(table: DocumentTable<Row>, voucherType: number): Row | undefined {
  const rows: Partial<Record<string, Row>> = table;
  return rows[GetCorrespondingKey(EnumTypes.VOUCHER_TYPE, voucherType)];
}
