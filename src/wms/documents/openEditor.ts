import { go } from '@/core/navigation/navigation';
import { documentType } from '../documentTypes';
import type { VoucherRequest } from './listRow';

/** Edits the given document, or a new one without `voucherDataFromList`. Some types have no editor. */
export function openEditor(params: VoucherRequest) {
  const { editor } = documentType(params.voucherType);
  if (editor) go(editor, params.voucherDataFromList ? { ...params, flag: 'existed' } : params);
}
