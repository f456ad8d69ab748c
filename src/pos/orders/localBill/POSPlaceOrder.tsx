import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useSubmit } from '@/core/backend/useSubmit';
import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import { go } from '@/core/navigation/navigation';
import { sum } from '@/core/values/money';
import { Button } from '@/core/widgets/Button';
import { usePOSVariables } from '../../variables';
import { POSBillOrderTemplate } from './orderTemplate';

/** The operation only lists stores: no order is placed, and the response is ignored. */
const postTemplate = () => post('store_list_data', POSBillOrderTemplate, envelope({}));

/** The summary of the bill on the device. */
export function POSPlaceOrder() {
  const lines = usePOSVariables((pos) => pos.POSCartItemsData);
  const { submit } = useSubmit();
  const items = {
    icon: 'receipt-outline',
    title: `Items (${lines.length})`,
    badge: { text: `Qty (${sum(lines.map(({ quantity }) => quantity)) || ''})` },
    onPress: () => go('POSCart'),
  };
  return (
    <Screen
      scroll
      title={`Bill(${lines.length} items)`}
      footer={<Button title="PLACE ORDER" onPress={() => submit(postTemplate)} />}
    >
      <MenuCard rows={[items]} />
    </Screen>
  );
}
