import { QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { staffOf } from './data';

/** All shifts, or the assignments of the user `row_id`, by default the signed-in one. */
function shiftRows(request: BackendRequest): { name: string; code: string }[] {
  const { shifts, assignments } = staffOf(request);
  if (request.text('status_message') === 'all') return shifts;
  const userId = 'row_id' in request.body ? request.number('row_id') : request.user.row_id;
  return assignments
    .filter(({ user }) => user.row_id === userId)
    .map(({ row_id, shift: { guid_id, name, code }, from, to, reason }) => ({
      guid_id,
      name,
      code,
      date1: from,
      date2: to,
      description: reason,
      parent_row_id: row_id,
      created_date: from,
    }));
}

const notifyRows = (request: BackendRequest) =>
  staffOf(request).notifyMessages.map(({ subject, content, sent }) => ({
    name: subject,
    code: content,
    date1: sent,
    created_date: sent,
  }));

const nameAndCode = ({ name, code }: { name: string; code: string }) => [name, code];

export const staff: DemoModule = {
  masterLists: {
    [QOVStringConsts.Shift]: voucherList(shiftRows, nameAndCode),
    [QOVStringConsts.user_alert_messages]: voucherList(notifyRows, nameAndCode),
  },
};
