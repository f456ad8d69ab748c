import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { byName, dropdownSource, fixedSource } from '@/core/lists/pickerSources';
import { breakKind, frequencies, messageTypes, resultTypes, timeZones } from './choices';

const users = dropdownSource('get_dropdown_user');

export const StaffPicker = pickerLists({
  BPMAdminShiftsCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    coversRefresh: true,
    sources: {
      TimeZone: fixedSource(timeZones, { ...byName, title: 'Time Zone' }),
      BreakType: fixedSource(Object.values(breakKind), { ...byName, title: 'Break hours' }),
      User: users,
      Store: dropdownSource('get_dropdown_facility'),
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

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof StaffPicker> {}
  }
}
