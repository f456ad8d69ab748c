import type { ScreenTable } from '@/core/navigation/navigation';
import type { VoucherRequest } from '../documents/listRow';

/** "new" creates a document, "existed" changes the given one. */
type EditorRequest = VoucherRequest & { flag?: 'new' | 'existed' };

export type EditorScreens = {
  WMSSOConfig: EditorRequest;
  WMSGRNConfig: EditorRequest;
  WMSPICKConfig: EditorRequest;
  WMSPackConfig: EditorRequest;
  WMSPUTAWAYConfig: EditorRequest;
  WMSSHIPConfig: EditorRequest;
  WMSSTOConfig: EditorRequest;
  WMSPOConfig: EditorRequest;
  WMSRTVConfig: EditorRequest;
  WMSCIRConfig: EditorRequest;
  WMSPIConfig: EditorRequest;
  WMSCreditNoteConfig: EditorRequest;
  WMSDebitNoteConfig: EditorRequest;
};

const editor = () => (require('./VoucherConfigScreen') as typeof import('./VoucherConfigScreen')).VoucherConfigScreen;

export const editorScreens: ScreenTable<EditorScreens> = {
  WMSSOConfig: editor,
  WMSGRNConfig: editor,
  WMSPICKConfig: editor,
  WMSPackConfig: editor,
  WMSPUTAWAYConfig: editor,
  WMSSHIPConfig: editor,
  WMSSTOConfig: editor,
  WMSPOConfig: editor,
  WMSRTVConfig: editor,
  WMSCIRConfig: editor,
  WMSPIConfig: editor,
  WMSCreditNoteConfig: editor,
  WMSDebitNoteConfig: editor,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends EditorScreens {}
  }
}
