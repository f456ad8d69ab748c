import { go, type ScreenProps } from '@/core/navigation/navigation';
import { tradeLines, VoucherListScreen } from '@/wms/public';

export function B2BVoucherList({ route: { params } }: ScreenProps<'B2BVoucherList'>) {
  return (
    <VoucherListScreen
      params={params}
      rowLines={tradeLines}
      onDetails={(document) => go('B2BVoucherDetails', { ...document, pType: params.PType, payment: params.payment })}
      onItems={(document) => go('B2BVoucherItemList', document)}
    />
  );
}
