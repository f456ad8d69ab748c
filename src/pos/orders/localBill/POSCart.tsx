import type { ReactNode } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { Screen } from '@/core/frame/Screen';
import { countedTitle } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { usePOSVariables } from '../../variables';
import { loadBillForReturn } from '../requests';
import { POSBillItemRow, POSBillReturnRow } from './BillRows';

export function POSCart({ route }: ScreenProps<'POSCart'>) {
  const { flag, dataRow } = route.params?.params ?? {};
  return flag === 'return' ? <ReturnedBill guid={dataRow?.guid_id ?? ''} /> : <LocalBill />;
}

/** No screen adds lines to the bill on the device: sales use the customer's cart on the backend. */
function LocalBill() {
  const lines = usePOSVariables((pos) => pos.POSCartItemsData);
  return (
    <BillScreen count={lines.length}>
      {lines.map((line) => (
        <POSBillItemRow key={line.guid_id} line={line} />
      ))}
    </BillScreen>
  );
}

function ReturnedBill({ guid }: { guid: string }) {
  const { data, message, reload } = useRequest(loadBillForReturn, guid);
  const items = data?.order_items;
  return (
    <BillScreen count={items?.length}>
      {items?.map((item) => <POSBillReturnRow key={`${item.id} ${item.item_id} ${item.repeat}`} item={item} />) ?? (
        <LoadingOrError message={message} onRetry={reload} />
      )}
    </BillScreen>
  );
}

function BillScreen({ count, children }: { count: number | undefined; children: ReactNode }) {
  return (
    <Screen
      scroll
      title={countedTitle('Bill Items', count)}
      footer={<Button title="PAYMENT SUMMARY" onPress={() => go('POSPlaceOrder')} />}
    >
      {count === 0 ? <Message icon="receipt-outline" text="The bill has no items" /> : children}
    </Screen>
  );
}
