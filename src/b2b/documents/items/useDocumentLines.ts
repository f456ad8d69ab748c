import { useState } from 'react';
import { useReturn } from '@/core/focus/useReturn';
import { usePagedList } from '@/core/lists/usePagedList';
import { toast } from '@/platform/feedback';
import { type Group, groupOperations, loadGroups, loadLines, type VoucherRequest } from '@/wms/public';
import { documentLine } from './lines';

export type Tab = 'groups' | 'items';

/** A document's lines. A pick, putaway, pack or shipment made from another document has them by location or box. */
export function useDocumentLines({ voucherDataFromList: row = {}, voucherType }: VoucherRequest) {
  const { guid_id, row_id, voucher_reference_type: reference_type = 0 } = row;
  const ids = { guid_id, row_id, voucher_type: voucherType, reference_type };
  const grouping = reference_type > 0 ? groupOperations(voucherType)?.settings : undefined;
  const [tab, setTab] = useState<Tab>(grouping ? 'groups' : 'items');
  const [chosen, setChosen] = useState<Group>();

  const groups = usePagedList(() => loadGroups(ids), { lazy: !grouping });
  const lines = usePagedList((request) => loadLines(ids, chosen, request, documentLine), { lazy: Boolean(grouping) });

  function renew() {
    if (!grouping || chosen) lines.renew();
    if (!grouping) return;
    groups.renew();
    setTab('groups');
  }

  useReturn(renew);

  return {
    grouping,
    tab,
    chosen,
    groups,
    lines,
    renew,
    show(next: Tab) {
      if (next === 'items' && !chosen) toast('Select box or location');
      else setTab(next);
    },
    choose(group: Group) {
      setChosen(group);
      lines.reload();
    },
    /** The backend can't search boxes and locations, or their lines. */
    search(text: string) {
      if (grouping) renew();
      else if (text === lines.search) lines.reload();
      else lines.setSearch(text);
    },
  };
}
