import { EnumTypes } from '@/core/constants/enums';
import type { RecordLine } from '@/core/lists/RecordRow';
import type { Destination } from '@/core/navigation/navigation';
import { dateTimeText } from '@/core/values/dates';
import { amountText } from '@/core/values/numbers';
import { entry, purposeName } from '../record';
import type { VisitLinkItem } from './requests';

/** What a linked item shows, and the screen that it opens. */
type LinkRow = { title: string; date: string; lines: (RecordLine | false)[]; opens: Destination };

const orderRow = (item: VisitLinkItem, currency: string): LinkRow => ({
  title: item.order_number,
  date: dateTimeText(item.order_date),
  lines: [
    ['', item.partner_name],
    ['Order qty:', item.quantity],
    ['Amount:', amountText(item.price, currency)],
  ],
  opens: {
    navigateTo: 'B2BVoucherDetails',
    params: {
      voucherDataFromList: {
        voucher_status: item.status_id,
        guid_id: item.order_guid,
        created_date: item.order_date,
        total_items: item.total_items,
        quantity: item.quantity,
      },
      voucherType: EnumTypes.VOUCHER_TYPE.voucher_purchase_order,
      masterType: 1,
      pType: 'Customer',
    },
  },
});

const nextVisitRow = (item: VisitLinkItem): LinkRow => ({
  title: item.delivery_location,
  date: dateTimeText(item.date1) && `On ${dateTimeText(item.date1)}`,
  lines: [
    ['', item.partner_name],
    item.facility_name,
    item.purpose_type === entry.picked && ['Purpose:', purposeName(item.purpose_id)],
    item.purpose_type === entry.typed && item.purpose_note,
  ],
  opens: {
    navigateTo: 'FieldSalesVisitDetails',
    params: {
      orderDetailsFromList: { guid_id: item.order_guid, created_date: item.order_date },
      flag: 'visit',
      isFromList: true,
    },
  },
});

const taskRow = (item: VisitLinkItem, currency: string): LinkRow => ({
  title: item.facility_name,
  date: '',
  lines: [
    item.payment > 0 && ['Payment:', amountText(item.payment, currency)],
    ['Crt:', dateTimeText(item.order_date)],
    ['Exp:', dateTimeText(item.expiry_date)],
  ],
  opens: taskRoute(item),
});

function taskRoute({
  order_row_id: id,
  order_number: title,
  order_guid,
  order_status,
  status_id,
}: VisitLinkItem): Destination {
  if (status_id === EnumTypes.TASK_STATUS.Pending) {
    return { navigateTo: 'BPMQuestionnaire', params: { reference: { taskId: id, PageTitle: title } } };
  }
  // The review screen reads the status id from `amount`.
  const SelectedItem = { id, taskGuid: order_guid, title, status_id, Status: order_status, amount: status_id };
  return { navigateTo: 'ProcessReadOnlyMode', params: { reference: { SelectedItem } } };
}

const rowsBySection = new Map([
  ['Orders', orderRow],
  ['Next Visits', nextVisitRow],
]);

/** The backend names the sections; any other than these two holds tasks. */
export const linkRow = (section: string, item: VisitLinkItem, currency: string) =>
  (rowsBySection.get(section) ?? taskRow)(item, currency);
