import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { byRowId, wholeSource } from '@/core/lists/pickerSources';
import { nextStatuses } from '@/core/statuses/statuses';
import * as s from '@/core/values/shape';

const oneOffTask = 12;

const processRow = s.record({ row_id: s.number, name: s.text, guid: s.text });
export type Process = s.Of<typeof processRow>;

const loadProcesses = () =>
  post(
    'bring_user_processes_by_process_type_dropdown_by_hierarchy',
    { voucher_type: oneOffTask },
    listUnder('data', processRow),
  );

export const TaskPicker = pickerLists({
  BPMTasksCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      Process: wholeSource(loadProcesses, byRowId),
      'Task Status': nextStatuses(QOVStringConsts.task),
    },
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof TaskPicker> {}
  }
}
