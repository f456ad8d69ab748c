import { DataConstants } from '@/core/constants/lists';
import { generalFilters } from '@/core/filterScreens/GeneralFilterScreen';

const dateRange = [{ id: 1, name: 'Date Range' }];

export const StockFilter = generalFilters({
  BPMStockAuditListFilter: { categories: dateRange },
  BPMBinOrderListFilter: { categories: dateRange, holds: ['Date Range', 'Status'] },
  BPMBackStoreStockRequestListFilter: {
    categories: DataConstants.GeneralFilterLeftData,
    statuses: DataConstants.BackStoreSRStatusData,
  },
});
