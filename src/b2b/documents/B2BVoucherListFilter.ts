import { generalFilters } from '@/core/filterScreens/GeneralFilterScreen';
import { voucherFilter } from '@/wms/public';

export const B2BVoucherListFilter = generalFilters({ B2BVoucherListFilter: voucherFilter });
