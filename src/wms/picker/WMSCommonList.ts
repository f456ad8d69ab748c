import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { sources } from './sources';

export const WMSCommonList = pickerLists({
  WMSCommonList: { keyedBy: 'pageTitle', sources, searchPlaceholder: 'Search.. ', autoFocus: false, pageSize: 30 },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof WMSCommonList> {}
  }
}
