import { pickerLists } from '@/core/lists/PickerListScreen';
import { sources } from './sources';

export const WMSCommonList = pickerLists({
  WMSCommonList: { keyedBy: 'pageTitle', sources, searchPlaceholder: 'Search.. ', autoFocus: false, pageSize: 30 },
});
