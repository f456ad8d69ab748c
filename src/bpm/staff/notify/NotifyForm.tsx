import { perform } from '@/core/backend/write';
import { InputRow, SwitchRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import type { Choice } from '@/core/values/choice';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { ChoiceRow } from '../ChoiceRow';
import { useClosingForm } from '../useClosingForm';

type NotifyMessage = { subject: string; content: string; user?: Choice; type?: Choice; isRead: boolean };

const send = ({ subject, content, isRead, user, type }: NotifyMessage) =>
  perform(
    'insert_user_alert_messages',
    { subject, content, is_read: isRead, user_row_id: user?.id, message_type: type?.id ?? 0 },
    { done: 'Notified Successfully!', failed: 'Failed to notify!' },
  );

/** Sends a message to one user's alerts. */
export function NotifyForm() {
  const { field, mandatory, submitButton } = useClosingForm<NotifyMessage>({
    empty: { subject: '', content: '', isRead: false },
    missing: ({ subject, user }) => ({ subject: subject === '', user: !user || user.id <= 0 }),
    save: send,
  });

  return (
    <Screen title="Notify" scroll footer={<Button {...submitButton} />}>
      <Card>
        <InputRow label="Subject" placeholder="Please Enter" {...mandatory('subject')} {...field('subject')} />
        <InputRow label="Content" placeholder="Please Enter" {...field('content')} />
        <ChoiceRow picker="BPMAdminNotifyCommonList" flag="User" {...mandatory('user')} {...field('user')} />
        <ChoiceRow picker="BPMAdminNotifyCommonList" flag="Message Type" {...field('type')} />
        <SwitchRow label="Is Read" {...field('isRead')} />
      </Card>
    </Screen>
  );
}
