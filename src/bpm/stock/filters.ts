import { generalFilters } from '@/core/filters/GeneralFilterScreen';

export const StockFilter = generalFilters({
  BPMStockAuditListFilter: { categories: [{ id: 1, name: 'Date Range' }] },
});
