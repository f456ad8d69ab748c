import { useLayoutEffect, useState } from 'react';
import { useChanges } from '@/core/backend/changes';
import { asPage } from '@/core/backend/responses';
import { mapResult, success } from '@/core/backend/result';
import { Screen } from '@/core/frame/Screen';
import { PagedList } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import { go, type ScreenProps, type Screens } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { useSession } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { FactRows } from '../FactRows';
import { documentKinds } from '../kinds/documentKinds';
import { orderItems } from '../kinds/storeTexts';
import { loadOrderForReturn } from '../requests';
import { ReturnToggle } from '../returns/ReturnToggle';
import { atFullQuantities } from '../returns/returnCart';
import { changeReturnCart, useReturnCart } from '../returns/useReturnCart';

/** The lines of a document. For a return, the cashier chooses here which lines of an order come back. */
export function POSOrderItemList({ route: { params = {} } }: ScreenProps<'POSOrderItemList'>) {
  // A new return reuses this screen when an earlier one has left it in the stack, and must not inherit its state.
  return <ItemList key={params.orderDetailsFromList?.guid_id} {...params} />;
}

function ItemList(params: NonNullable<Screens['POSOrderItemList']>) {
  const { flag, orderItemsType, orderDetails, orderDetailsFromList } = params;
  const currency = useSession((session) => session.CurrencySymbol);
  const kind = flag && documentKinds[flag].kind;
  const row = kind && params[kind.rowParam];
  const detail = kind && params[kind.detailParam];
  const isChoosing = orderItemsType === 'return';

  const [isOutdated, setOutdated] = useState(false);
  const lines = usePagedList(async () =>
    asPage(
      isOutdated && orderDetailsFromList
        ? mapResult(await loadOrderForReturn(orderDetailsFromList.guid_id), (current) => orderItems(current, currency))
        : success(kind && detail ? kind.items(detail, currency) : []),
    ),
  );
  // After a return, confirmed or not, the route's quantities would offer the same units again.
  useChanges(() => {
    if (!isChoosing) return;
    setOutdated(true);
    lines.reload();
  });

  useLayoutEffect(() => {
    if (isChoosing) changeReturnCart(() => []);
  }, [isChoosing]);
  const items = lines.rows.flatMap(({ orderItem }) => orderItem ?? []);
  const chosen = atFullQuantities(useReturnCart(), items);

  function checkOut() {
    changeReturnCart(() => chosen);
    const current = orderDetails && { ...orderDetails, order_items: items };
    go('POSReturnCheckOut', { flag, orderDetails: current, orderDetailsFromList });
  }

  return (
    <Screen
      title={countedTitle(kind?.title(row, detail) ?? '', lines.total)}
      footer={isChoosing && chosen.length > 0 && <Button title="Return Selected Items" onPress={checkOut} />}
    >
      <StrayCodes />
      <PagedList
        list={lines}
        renderRow={({ title, picture, rows, orderItem }) => (
          <RecordRow
            wide
            title={title}
            picture={picture}
            right={isChoosing && orderItem ? <ReturnToggle item={orderItem} /> : undefined}
          >
            <FactRows rows={rows} />
          </RecordRow>
        )}
      />
    </Screen>
  );
}
