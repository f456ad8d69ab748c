import { get } from '@/core/backend/requests';
import { dropdown } from '@/core/backend/responses';
import { pickerLists } from '@/core/lists/PickerListScreen';
import { byName, fixedSource, idAndName, wholeSource } from '@/core/lists/pickerSources';
import { breakKind, frequencies, messageTypes, resultTypes, timeZones } from './choices';

const listedBy = (operation: string) => wholeSource(() => get(operation, '', dropdown(idAndName)), byName);
const users = listedBy('get_dropdown_user');

export const StaffPicker = pickerLists({
  BPMAdminShiftsCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    coversRefresh: true,
    sources: {
      TimeZone: fixedSource(timeZones, { ...byName, title: 'Time Zone' }),
      BreakType: fixedSource(Object.values(breakKind), { ...byName, title: 'Break hours' }),
      User: users,
      Store: listedBy('get_dropdown_facility'),
    },
  },
  BPMAlertCommonList: {
    keyedBy: 'flag',
    sources: { 'Result Type': fixedSource(resultTypes, byName), Frequency: fixedSource(frequencies, byName) },
  },
  BPMAdminNotifyCommonList: {
    keyedBy: 'flag',
    sources: { User: users, 'Message Type': fixedSource(messageTypes, byName) },
  },
});
