import dayjs from 'dayjs';
import { voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { timeStamp } from '../../server/time';
import { alertsOf } from '../home/alertData';
import { userById } from '../organisation/data';

const texts = [
  ['Team meeting', 'We meet at the cash desk ten minutes before opening.'],
  ['Delivery today', 'Twelve cartons arrive after lunch.'],
  ['Price changes', 'Please relabel the jackets before the weekend.'],
  ['Fire drill', 'Use the exit behind the trial rooms.'],
] as const;

/** The messages sent to users, newest first. */
const messagesOf = moduleData(34, (random) =>
  Array.from({ length: 19 }, (_, age): { subject: string; content: string; sent: string } => {
    const [subject, content] = random.pick(texts);
    return { subject, content, sent: timeStamp(dayjs().subtract(age * 20, 'hour')) };
  }),
);

/** A message of any type arrives among its receiver's alerts. */
function send(request: BackendRequest) {
  const user = userById(request, request.number('user_row_id'));
  const message = { subject: request.text('subject'), content: request.text('content'), sent: timeStamp() };
  messagesOf(request).unshift(message);
  const alerts = alertsOf(request);
  alerts.unshift({
    row_id: alerts.length + 1,
    user_id: user.row_id,
    mail_subject: message.subject,
    description_text: message.content,
    date_time: message.sent,
    data: { type: 'message', notify_params: '' },
    is_read: request.body.is_read === true,
  });
  return {};
}

export const messageOperations: Operations = { insert_user_alert_messages: send };

export const messageList = voucherList(
  (request) =>
    messagesOf(request).map(({ subject, content, sent }) => ({
      name: subject,
      code: content,
      date1: sent,
      created_date: sent,
    })),
  ({ name, code }) => [name, code],
);
