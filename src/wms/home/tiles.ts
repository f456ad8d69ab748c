import type { DocumentKind } from '@/core/constants/documentTable';
import { EnumTypes } from '@/core/constants/enums';
import type { HomeTile } from '@/core/homes/TileGroup';
import { documentTypes } from '../documentTypes';

/** Each opens the pending documents of its type. */
export const documentTiles = (Object.keys(documentTypes) as DocumentKind[]).flatMap((kind): HomeTile[] => {
  const { tile } = documentTypes[kind];
  const voucherType = EnumTypes.VOUCHER_TYPE[kind];
  const params = { voucherType, masterType: 1, statusId: EnumTypes.VOUCHER_STATUS_TYPE.Pending };
  return tile ? [{ ...tile, navigateTo: 'WMSVoucherList', params }] : [];
});
