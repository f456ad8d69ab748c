import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { byName, pagedSource } from '@/core/lists/pickerSources';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';
import { customerLabel } from './people';
import { searchCustomers, searchSalesPersons } from './peopleSearch';

function loadPromotions(request: PageRequest) {
  const kind = { master_type: 2, voucher_type: QOVStringConsts.PromotionEngine, voucher_status: 0 };
  return post(
    'voucher_list_data',
    { ...kind, ...pageKeys('general', request) },
    pageOf({ code: s.text, name: s.text }),
  );
}

const salesPersons = pagedSource(searchSalesPersons, {
  ...byName,
  title: 'Sales Person',
  searchHint: 'Type a name to find the sales person',
});

export const POSCommonList = pickerLists({
  POSCommonList: {
    keyedBy: 'flag',
    autoFocus: false,
    searchPlaceholder: ({ pageTitle = '' }) => `${pageTitle} Search.. `,
    sources: {
      Customer: pagedSource(searchCustomers, {
        id: 'id',
        label: customerLabel,
        searchHint: 'Type a mobile number or a name to find the customer',
      }),
      SalesPerson: salesPersons,
      SalesPersonItemLevel: salesPersons,
      POSPromotionEngines: pagedSource(loadPromotions, { id: 'code', label: ({ code, name }) => withCode(code, name) }),
    },
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof POSCommonList> {}
  }
}
