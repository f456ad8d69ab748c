import { DataConstants } from '@/core/constants/lists';
import { type GeneralFilterSettings, generalFilters } from '@/core/filterScreens/GeneralFilterScreen';

export const voucherFilter: GeneralFilterSettings = {
  categories: DataConstants.GeneralFilterLeftData,
  holds: [
    'Date Range',
    'Stores',
    'Users',
    'Tasks',
    'Regions',
    'States',
    'Store Groups',
    'User Groups',
    'Departments',
    'Status',
  ],
  statuses: DataConstants.VoucherStatusData,
  dateFormat: 'YYYY/MM/DD',
};

export const WMSVoucherListFilter = generalFilters({ WMSVoucherListFilter: voucherFilter });
