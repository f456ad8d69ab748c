import { pickerLists } from '@/core/lists/PickerListScreen';
import { dropdownSource } from '../dropdownRow';

export const AppointmentPicker = pickerLists({
  BPMAdminAppointmentCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      Store: dropdownSource('get_dropdown_facility'),
      Customer: dropdownSource('get_dropdown_customer'),
    },
  },
});
