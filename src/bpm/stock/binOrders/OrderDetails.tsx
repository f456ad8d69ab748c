/*
 * Shows one bin order: a band with its main facts, then its lines and its history. The guid from
 * the route drives a single request, whose result feeds the title, the band and the cards, while
 * pull to refresh and the retry buttons repeat that same request. Closing goes through `useSubmit`
 * and is offered in one status only.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePullToRefresh } from '@/core/backend/usePullToRefresh';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { EnumTypes } from '@/core/constants/enums';
import { BandFact, HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import type { ScreenProps } from '@/core/navigation/navigation';
import { Steps } from '@/core/statuses/StatusHistory';
import { space } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { LineWithBadge } from '@/core/widgets/Badge';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { Picture } from '@/core/widgets/Picture';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import {
  closeOrder,
  type ExternalOrderHistoryEntry,
  type ExternalOrderItem,
  type ExternalOrderRecord,
  loadOrder,
  statusPill,
} from './orders';

/** One bin order with its lines and history. It can be closed once everything is picked. */
export function OrderDetails({ route: { params } }: ScreenProps<'BPMExternalOrderDetails'>) {
  // A notification may lack it.
  const { guid_id: guid = '', orderId: listedNumber } = params?.orderDetailsFromList ?? {};
  // An empty guid disables the request, so nothing is asked of the backend when the screen was
  // opened without an order.
  const request = useRequest(loadOrder, guid, { enabled: guid !== '', reloadOn: ['return', 'change'] });
  const { data: order, message, reload } = request;
  const pull = usePullToRefresh(request);
  const { busy, submit } = useSubmit();

  // This return has to stay below the hooks, because React needs the same hooks to run in the same
  // order on every render.
  if (!guid) {
    return (
      <Screen title="Bin Order">
        <Message text={noDataMessage} />
      </Screen>
    );
  }

  // Takes the order from the button, where its status has just been checked, rather than the
  // optional `order` of the component. A refusal suggests that the order on screen is out of date,
  // so it is loaded again to show its present status.
  async function close(picked: ExternalOrderRecord) {
    const { outcome } = await closeOrder(picked);
    // A colleague may have been faster.
    if (outcome === 'refused') reload();
  }

  // Is false while the order is missing or in another status, and the band then draws no button.
  // It also shows as busy during a reload, since the status it depends on may be about to change.
  const closeButton = order?.order_status_id === EnumTypes.BIN_ORDER_STATUS.Pickup_Completed && (
    <Button kind="outline" title="Close" busy={busy || request.isLoading} onPress={() => submit(() => close(order))} />
  );

  // The title falls back from the loaded number to the one from the list, and then to fixed text;
  // `||` skips empty texts as well as missing ones. Once an order has loaded, an error is shown in
  // a banner above it, so a failed reload doesn't take the content away.
  return (
    <Screen title={order?.orderId || listedNumber || 'Bin Order'} scroll pull={pull}>
      <OrderBand order={order} action={closeButton} />
      {order ? (
        <>
          <RetryBanner message={message} onRetry={reload} />
          <Card title="Items">
            {order.order_items.map((item, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: an item can be on several lines
              <OrderLine key={index} {...item} />
            ))}
          </Card>
          <Card title="History">
            <Steps steps={order.history} renderStep={(entry) => <HistoryEntry {...entry} />} />
          </Card>
        </>
      ) : (
        <LoadingOrError message={message} onRetry={reload} />
      )}
    </Screen>
  );
}

/**
 * Drawn before the order has arrived too, with blank facts, so the band keeps its place while
 * loading. The date is formatted only when there is an order.
 */
function OrderBand({ order, action }: { order?: ExternalOrderRecord; action: ReactNode }) {
  return (
    <HeaderBand
      facts={[
        ['Order: ', order?.orderId ?? ''],
        ['Store: ', order?.storeId ?? ''],
        ['Customer: ', order?.customerName ?? ''],
        ['Received On: ', order ? dateTimeText(order.order_recieved_on) : ''],
      ]}
    >
      <View style={styles.status}>
        <BandFact label="Status : " value={order && statusPill(order.order_status_id)} />
        {action}
      </View>
    </HeaderBand>
  );
}

/**
 * Receives the item's fields directly as props, because the caller spreads the item.
 */
function OrderLine({ image_url, item_description, diff1, diff2, bin_id, item_id, order_quantity }: ExternalOrderItem) {
  return (
    <View style={styles.line}>
      <Picture uri={image_url} size={50} />
      <View style={styles.texts}>
        <Text strong>{item_description}</Text>
        <Text tone="soft">{`${diff1} & ${diff2}`}</Text>
        <Text tone="soft">{`BinId: ${bin_id}  ItemId:${item_id}`}</Text>
        <Fact label="Order qty:" value={order_quantity} strong />
      </View>
    </View>
  );
}

/**
 * One step of the history, with the status it led to as a badge. The time is printed just as the
 * backend sent it, unlike the received date in the band, which goes through `dateTimeText`.
 */
function HistoryEntry({ order_status_id, note, updated_by_user, created_on_utc }: ExternalOrderHistoryEntry) {
  return (
    <>
      <LineWithBadge badge={statusPill(order_status_id)}>
        <Fact label="Comment:" value={note} />
      </LineWithBadge>
      <Fact label="By:" value={updated_by_user} />
      <Text variant="caption" tone="soft">
        {created_on_utc}
      </Text>
    </>
  );
}

/**
 * `flexWrap` lets the close button drop below the status when both don't fit on one row.
 */
const styles = StyleSheet.create({
  status: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  line: { flexDirection: 'row', gap: space(3) },
  texts: { flex: 1, gap: 2 },
});
