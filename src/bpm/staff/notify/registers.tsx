import * as s from '@/core/backend/shape';
import { QOVStringConsts } from '@/core/constants/enums';
import { filterFields, masterList, register, registers } from '@/core/lists/MasterListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { go } from '@/core/navigation/navigation';
import { useToday } from '@/core/values/useToday';
import { Text } from '@/core/widgets/Text';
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
    renderRow: ({ name, code, date1 }) => <RecordRow title={name} lines={[code]} right={<SentTime time={date1} />} />,
  }),
});

function SentTime({ time }: { time: string }) {
  return (
    <Text variant="caption" tone="soft">
      {timeLabel(time, useToday())}
    </Text>
  );
}
