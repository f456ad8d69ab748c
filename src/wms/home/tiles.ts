import { EnumTypes } from '@/core/constants/enums';
import type { HomeTile } from '@/core/homes/TileGroup';
import { documentTypes } from '../documentTypes';

/** Each opens the pending documents of its type. */
export const documentTiles = [...documentTypes].flatMap(([voucherType, { tile }]): HomeTile[] => {
  const params = { voucherType, masterType: 1, statusId: EnumTypes.VOUCHER_STATUS_TYPE.Pending };
  return tile ? [{ ...tile, navigateTo: 'WMSVoucherList', params }] : [];
});
