import { wholeListUnder } from '@/core/answers';
import { QOVStringConsts } from '@/core/enums';
import { post } from '@/core/requests';
import { pickerLists } from '@/core/screens/PickerListScreen';
import { nextStatuses } from '@/core/statuses';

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
