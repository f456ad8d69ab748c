import { QOVStringConsts } from '@/core/constants/enums';
import { filterFields, masterList, register, registers } from '@/core/lists/MasterListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { go } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { useToday } from '@/core/values/useToday';
import { timeLabel } from './timeLabel';

export const StaffRegister = registers({
  BPMAdminNotifyList: register({
    title: 'Alerts',
    row: { name: s.text, code: s.text, date1: s.text },
    pageSize: 8,
    body: (request, filter) => ({
      ...masterList(QOVStringConsts.user_alert_messages, request),
      ...filterFields(filter),
    }),
    add: { title: 'Add a New Alert', onPress: () => go('BPMAdminNotify') },
    renderRow: (alert) => <AlertRow {...alert} />,
  }),
});

function AlertRow({ name, code, date1 }: { name: string; code: string; date1: string }) {
  return <RecordRow title={name} lines={[code]} time={timeLabel(date1, useToday())} />;
}
