import { useState } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { loadNextStatuses, type Status } from '@/core/statuses/statuses';
import { toast } from '@/platform/feedback';
import { type DocumentKey, moveStatus, type VoucherDocument } from '@/wms/public';

/** The statuses that a document may move to, and the one that the user has picked but not yet sent. */
export function useStatusChoice(key: DocumentKey, header: VoucherDocument | undefined) {
  const next = useRequest(
    ({ statusId, rowId }) => loadNextStatuses(key.voucher_type, statusId, rowId),
    { statusId: header?.voucher_status ?? 0, rowId: header?.row_id ?? 0 },
    { enabled: header !== undefined },
  );
  const [pickedId, pick] = useState<number>();
  const { busy, submit } = useSubmit();

  const options = next.data?.filter(({ status_id }) => status_id !== header?.voucher_status) ?? [];
  // A pick lapses once the document has moved on, also after a lost response.
  const picked = options.find(({ status_id }) => status_id === pickedId);

  const send = ({ status_id, status_name }: Status) =>
    submit(async () => {
      const { outcome } = await moveStatus(key, status_id);
      if (outcome !== 'done') return;
      pick(undefined);
      // The status itself stands at the top of the page, out of sight.
      toast(`Status updated to ${status_name}`);
    });

  return { options, picked, pick, send, busy, message: next.message, reload: next.reload };
}
