import { openDraft } from '@/core/drafts';
import type { KeptSheet } from './questions/sheetState';

/** The user's answers to a task, until they are sent. */
export const taskDraft = (taskId: number) => openDraft<KeptSheet>(`task ${taskId}`);

/** The user's comment on a submitted task, likewise. */
export const reviewDraft = (taskId: number) => openDraft<string>(`review ${taskId}`);
