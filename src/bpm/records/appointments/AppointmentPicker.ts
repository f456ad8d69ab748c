import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { guidDropdownSource } from '../dropdownRow';

export const AppointmentPicker = pickerLists({
  BPMAdminAppointmentCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      Store: guidDropdownSource('get_dropdown_facility'),
      Customer: guidDropdownSource('get_dropdown_customer'),
    },
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof AppointmentPicker> {}
  }
}
