import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { alertList, alertOperations } from './alerts';
import { messageList, messageOperations } from './messages';
import { shiftList, shiftOperations } from './shifts';

export const staff: DemoModule = {
  operations: [alertOperations, messageOperations, shiftOperations],
  masterLists: {
    [QOVStringConsts.bpm_alerts]: alertList,
    [QOVStringConsts.Shift]: shiftList,
    [QOVStringConsts.user_alert_messages]: messageList,
  },
};
