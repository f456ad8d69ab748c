import { notBuilt, type Samples } from '@/testing/samples';
import { type EditorScreens, editorScreens } from './screens';

export const samples: Samples<EditorScreens> = {
  table: editorScreens,
  app: 'wms',
  user: 'manager',
  screens: {
    WMSSOConfig: notBuilt,
    WMSGRNConfig: notBuilt,
    WMSPICKConfig: notBuilt,
    WMSPackConfig: notBuilt,
    WMSPUTAWAYConfig: notBuilt,
    WMSSHIPConfig: notBuilt,
    WMSSTOConfig: notBuilt,
    WMSPOConfig: notBuilt,
    WMSRTVConfig: notBuilt,
    WMSCIRConfig: notBuilt,
    WMSPIConfig: notBuilt,
    WMSCreditNoteConfig: notBuilt,
    WMSDebitNoteConfig: notBuilt,
  },
};
