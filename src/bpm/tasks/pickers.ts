import { bareRows, wholeListUnder } from '@/core/answers';
import { QOVStringConsts } from '@/core/enums';
import { post } from '@/core/requests';
import { pickerLists } from '@/core/screens/PickerListScreen';

const oneOffTask = 12;

export const TaskPicker = pickerLists({
  BPMTasksCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      Process: {
        loadAll: () =>
          post('bring_user_processes_by_process_type_dropdown_by_hierarchy', { voucher_type: oneOffTask }).then(
            wholeListUnder('data'),
          ),
      },
      'Task Status': ({ currentStatusId = 0, voucherId = 0 }) => ({
        label: 'status_name',
        loadAll: () =>
          post('BringStatusByCurrentStatusId', {
            voucher_type: QOVStringConsts.task,
            item_row_id: currentStatusId,
            voucher_row_id: voucherId,
          }).then(bareRows),
      }),
    },
  },
});
