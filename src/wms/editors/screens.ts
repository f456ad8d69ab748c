import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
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

export const editorScreens: ScreenTable<EditorScreens> = {
  WMSSOConfig: comingSoon,
  WMSGRNConfig: comingSoon,
  WMSPICKConfig: comingSoon,
  WMSPackConfig: comingSoon,
  WMSPUTAWAYConfig: comingSoon,
  WMSSHIPConfig: comingSoon,
  WMSSTOConfig: comingSoon,
  WMSPOConfig: comingSoon,
  WMSRTVConfig: comingSoon,
  WMSCIRConfig: comingSoon,
  WMSPIConfig: comingSoon,
  WMSCreditNoteConfig: comingSoon,
  WMSDebitNoteConfig: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends EditorScreens {}
  }
}
