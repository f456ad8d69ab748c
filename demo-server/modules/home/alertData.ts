import dayjs from 'dayjs';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { catalogueOf, type Sku } from '../catalogue/products';
import { organisationOf, type Store, storeOf } from '../organisation/data';
import { binOrdersOf } from '../stock/binOrders';

/** A notification sent to one user. */
type UserAlert = {
  row_id: number;
  user_id: number;
  mail_subject: string;
  description_text: string;
  date_time: string;
  data: { type: string; notify_params: string };
  is_read: boolean;
};

type Text = (
  store: Store,
  number: number,
  sku: Sku,
  order: string,
) => [type: string, subject: string, description: string];

const texts: readonly [Text, ...Text[]] = [
  (store, _number, _sku, order) => [
    'external_order',
    `Order ${order} waits for picking`,
    `${store.name} needs the items today, before the evening delivery leaves.`,
  ],
  (store, number, sku) => [
    'back_store_sr',
    `Stock request SR-${number} was accepted`,
    `The back store of ${store.name} sends ${sku.name} within the hour.`,
  ],
  (_, number) => [
    'task',
    `Task ${number} is due today`,
    'The opening checklist still lacks the photo of the entrance.',
  ],
  (store, number) => [
    'ticket',
    `Ticket ${number} was answered`,
    `The technician for the air conditioning visits ${store.name} tomorrow between ten and twelve.`,
  ],
];

/** The manager has 45 unread alerts, everybody else a few. */
export const alertsOf = moduleData(60, (random, scope) => {
  const { users } = organisationOf(scope);
  let row_id = 0;
  return users.flatMap((user): UserAlert[] => {
    const unread = user.is_manager ? 45 : 6;
    const store = storeOf(scope, user);
    return Array.from({ length: unread + 12 }, (_, age) => {
      const number = 4000 + random.between(0, 999);
      const order = random.pick(binOrdersOf(scope));
      const [type, mail_subject, description_text] = random.pick(texts)(
        store,
        number,
        random.pick(catalogueOf(scope).skus),
        order.number,
      );
      row_id += 1;
      return {
        row_id,
        user_id: user.row_id,
        mail_subject,
        description_text,
        date_time: timeStamp(dayjs().subtract(age * 5 + 1, 'hour')),
        data: { type, notify_params: JSON.stringify({ guid_id: order.guid_id, number: order.number }) },
        is_read: age >= unread,
      };
    });
  });
});
