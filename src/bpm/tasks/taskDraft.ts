import { openDraft } from '@/core/drafts';
import type { KeptSheet } from './questions/sheetState';

/** The user's answers of a task that he hasn't sent yet. */
export const taskDraft = (taskId: number) => openDraft<KeptSheet>(`task ${taskId}`);

/** His comment on a submitted task, likewise. */
export const reviewDraft = (taskId: number) => openDraft<string>(`review ${taskId}`);
