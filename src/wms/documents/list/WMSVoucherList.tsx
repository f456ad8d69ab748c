import { HeaderButton } from '@/core/frame/HeaderButton';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { documentType } from '../../documentTypes';
import { openEditor } from '../openEditor';
import { VoucherListScreen } from './VoucherListScreen';

export function WMSVoucherList({ route: { params } }: ScreenProps<'WMSVoucherList'>) {
  const { voucherType, masterType } = params;
  return (
    <VoucherListScreen
      params={params}
      rowLines={documentType(voucherType).rowLines}
      onDetails={(document) => go('WMSVoucherDetails', document)}
      onItems={(document) => go('WMSVoucherItemList', document)}
      right={<HeaderButton title="Add" onPress={() => openEditor({ voucherType, masterType })} />}
    />
  );
}
