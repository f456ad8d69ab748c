import { DataConstants } from '@/core/constants/lists';
import { generalFilters } from '@/core/filters/GeneralFilterScreen';

export const WMSVoucherListFilter = generalFilters({
  WMSVoucherListFilter: {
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
  },
});
