import { pickerLists } from '@/core/lists/PickerListScreen';
import { sources } from './sources';

export const FieldSalesCommonList = pickerLists({
  FieldSalesCommonList: {
    keyedBy: 'flag',
    sources,
    searchPlaceholder: ({ pageTitle = '' }) => `${pageTitle} Search.. `,
    autoFocus: false,
  },
});
