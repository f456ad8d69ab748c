import { QOVStringConsts } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { generalFilters } from '@/core/filterScreens/GeneralFilterScreen';

const { ticket } = QOVStringConsts;

/** The order lists use the ticket statuses. */
export const POSOrderListFilter = generalFilters({
  POSOrderListFilter: {
    categories: DataConstants.GeneralFilterLeftData,
    statusesFrom: (view) => ({ voucherType: view === 'stationary' ? `${ticket}/1` : ticket }),
  },
});
