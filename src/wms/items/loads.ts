import { get, post } from '@/core/backend/requests';
import { envelope, type PageOf, pageOf } from '@/core/backend/responses';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { DocumentIds } from './groupings';
import { groupOperations } from './lineOperations';
import { bundleDetails, type Group, voucherItem } from './records';

/** The lines of the chosen box or location, which can't be searched, or else all lines. */
export function loadLines(
  ids: DocumentIds,
  chosen: Group | undefined,
  { page, size, search }: PageRequest,
  line = voucherItem,
) {
  const group = groupOperations(ids.voucher_type);
  if (group && chosen) return post(group.lines, group.settings.linesBody(ids, chosen, page, size), pageOf(line));
  return post(
    'load_voucher_items_by_pagination',
    { voucher_type: ids.voucher_type, guid: ids.guid_id, page_number: page, page_limit: size, search_text: search },
    pageOf(line),
  );
}

/** All boxes or locations of a document. */
export async function loadGroups(ids: DocumentIds): Promise<PageOf<Group>> {
  const group = groupOperations(ids.voucher_type);
  return group ? post(group.list, group.settings.listBody(ids), group.settings.readList) : { rows: [] };
}

/** `id` is a document line's `bundle_id`, or a bag line's `product_id`. */
export const loadBundle = (id: number) => get('get_bundle_items_by_row_id', id, envelope(bundleDetails));
