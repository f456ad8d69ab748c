import { useEffect, useState } from 'react';
import { EnumTypes } from '@/core/constants/enums';
import { onSessionEnd } from '@/core/session/lifetime';
import { type GlobalUI, installGlobalUI } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { ProgressBox } from './updates/ProgressBox';
import { type Transfer, transferOf } from './updates/transfer';

type Overlay = { isVisible: boolean; uiType?: number; message: string; transfer?: Transfer };

const hidden: Overlay = { isVisible: false, message: '' };
const { uploadProgress } = EnumTypes.GLOBAL_UI_TYPES;

/** The progress of uploads, above every screen. Services reach it through the session record. */
export function GlobalUIOverlay() {
  const [overlay, setOverlay] = useState(hidden);

  useEffect(() => {
    installGlobalUI({
      GlobalUIStartF: ({ uiType, message = 'Processing...' }) => setOverlay({ isVisible: true, uiType, message }),
      GlobalUIEndF: () => setOverlay(hidden),
      GlobalUploadProgressF: ({ bytesTransferred, totalBytes }) => {
        const transfer = transferOf(bytesTransferred, totalBytes);
        setOverlay(({ uiType }) =>
          transfer.percent >= 100
            ? { ...hidden, uiType }
            : { isVisible: true, uiType, message: 'Uploading...', transfer },
        );
      },
      GlobalToastF: ({ toastMessage, duration = 3000 }) => toast(toastMessage, { long: duration > 2000 }),
    } satisfies Partial<GlobalUI>);
    // An upload goes on without its session, but the next user needn't see it.
    return onSessionEnd(() => setOverlay(hidden));
  }, []);

  if (!overlay.isVisible || overlay.uiType !== uploadProgress) return null;
  return <ProgressBox message={overlay.message} transfer={overlay.transfer} onHide={() => setOverlay(hidden)} />;
}
