import { post } from '@/core/backend/legacy/requests';
import { wholeListUnder } from '@/core/backend/legacy/responses';
import { nextStatuses } from '@/core/backend/statuses';
import { QOVStringConsts } from '@/core/constants/enums';
import { pickerLists } from '@/core/lists/PickerListScreen';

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
      'Task Status': nextStatuses(QOVStringConsts.task),
    },
  },
});
