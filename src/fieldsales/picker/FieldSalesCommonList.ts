import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { sources } from './sources';

export const FieldSalesCommonList = pickerLists({
  FieldSalesCommonList: {
    keyedBy: 'flag',
    sources,
    searchPlaceholder: ({ pageTitle = '' }) => `${pageTitle} Search.. `,
    autoFocus: false,
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof FieldSalesCommonList> {}
  }
}
