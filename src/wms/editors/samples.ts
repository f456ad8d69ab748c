import { type DemoData, first, type Samples } from '@/testing/samples';
import { warehouseOf } from '../../../demo-server/modules/warehouse/data';
import { editors } from './editors';
import { voucherTypeOf } from './saveBody';
import { type EditorScreens, editorScreens } from './screens';

/** A new document, and a stored one. */
function bothModes(screen: keyof EditorScreens, main = false): Samples<EditorScreens>['screens']['WMSSOConfig'] {
  const params = { voucherType: voucherTypeOf(editors[screen]), masterType: 1 };
  const stored = (data: DemoData) => {
    const { header, lines } = first(warehouseOf(data).ofType(params.voucherType));
    const voucherDataFromList = { guid_id: header.guid_id, total_items: lines.length };
    return { ...params, voucherDataFromList, flag: 'existed' as const };
  };
  return [{ params }, { name: 'stored', main, params: stored }];
}

export const samples: Samples<EditorScreens> = {
  table: editorScreens,
  app: 'wms',
  user: 'manager',
  screens: {
    WMSSOConfig: bothModes('WMSSOConfig', true),
    WMSGRNConfig: bothModes('WMSGRNConfig', true),
    WMSPICKConfig: bothModes('WMSPICKConfig'),
    WMSPackConfig: bothModes('WMSPackConfig'),
    WMSPUTAWAYConfig: bothModes('WMSPUTAWAYConfig'),
    WMSSHIPConfig: bothModes('WMSSHIPConfig', true),
    WMSSTOConfig: bothModes('WMSSTOConfig'),
    WMSPOConfig: bothModes('WMSPOConfig'),
    WMSRTVConfig: bothModes('WMSRTVConfig'),
    WMSCIRConfig: bothModes('WMSCIRConfig'),
    WMSPIConfig: bothModes('WMSPIConfig'),
    WMSCreditNoteConfig: bothModes('WMSCreditNoteConfig'),
    WMSDebitNoteConfig: bothModes('WMSDebitNoteConfig'),
  },
};
