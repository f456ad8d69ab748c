import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { toast } from '@/platform/feedback';
import { taskDraft } from '../taskDraft';
import { keptSheet, type SheetSection, watchSheet } from './sheetState';

/** Keeps the answers on the device until they are sent. */
export function useSheetDraft(taskId: number, sheet: readonly SheetSection[]) {
  const [draft] = useState(() => taskDraft(taskId));

  useEffect(() => watchSheet(sheet, () => draft.change(() => keptSheet(sheet))), [draft, sheet]);

  useEffect(() => {
    // No timer runs in the background, where the system may end the app: behind the camera, for one.
    const watch = AppState.addEventListener('change', draft.flush);
    return () => {
      watch.remove();
      if (draft.flush()) toast('Not submitted yet. Your answers are kept.');
    };
  }, [draft]);

  return draft;
}
