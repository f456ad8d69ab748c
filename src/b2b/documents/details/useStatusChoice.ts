import { useState } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { loadNextStatuses } from '@/core/statuses/statuses';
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

  const send = (statusId: number) =>
    submit(async () => {
      const { outcome } = await moveStatus(key, statusId);
      if (outcome === 'done') pick(undefined);
    });

  return { options, picked, pick, send, busy, message: next.message, reload: next.reload };
}
