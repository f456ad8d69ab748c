import { voucherListRow } from '@/wms/documents/listRow';
import { findDocument } from '../../demo-server/modules/warehouse/data';
import { listRow } from '../../demo-server/modules/warehouse/lists';
import type { DemoData } from './samples';

/** A demo document as a list hands it on. */
export function documentParams(data: DemoData, number: string) {
  const row = voucherListRow(listRow(data, findDocument(data, number)));
  return { voucherDataFromList: row, voucherType: row.voucher_type, masterType: 1 };
}
