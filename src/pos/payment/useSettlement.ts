import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { briefly } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { write } from '@/core/backend/write';
import { openByName, type Screens } from '@/core/navigation/navigation';
import { useBackKey } from '@/core/navigation/useBackKey';
import * as s from '@/core/values/shape';
import { tell } from '@/platform/feedback';
import type { Settlement } from './settlements';

const unchangedMessage = 'The connection was lost, and the cart is still as it was. Please try again.';

const newDocument = envelope({ common_name: s.text, guid_id: s.text });

/**
 * Sends an order or return at most once and opens the thank-you screen. After a lost response it checks what
 * happened: at once, and again before any further attempt.
 */
export function useSettlement() {
  const navigation = useNavigation();
  const [isUnconfirmed, setUnconfirmed] = useState(false);
  const { busy, submit } = useSubmit();

  // Leaving would hide the outcome, and let the cashier start the same payment again.
  const stay = () => {};
  useBackKey(stay, { enabled: busy });

  function finish<Name extends 'POSThanq' | 'POSOrderList'>(settlement: Settlement, name: Name, params: Screens[Name]) {
    settlement.onSaved();
    setUnconfirmed(false);
    if (navigation.getState()?.type !== 'tab') navigation.dispatch(StackActions.replace(name, params));
    // On the cart tab, replacing would remove the whole home. The cashier may have left it by now.
    else if (navigation.isFocused()) openByName(name, params);
  }

  async function send(settlement: Settlement) {
    const { kind, operation, body, amount, identity, isRepeat = isUnconfirmed } = settlement;
    if (isRepeat) {
      const check = await settlement.findSaved();
      if (!isSuccess(check)) return void tell('Unable to check the last attempt', check.StatusMessage);
      if (check.Response) return finish(settlement, 'POSOrderList', { flag: check.Response });
    }

    // An order takes the whole cart, so a second one finds it empty. But two returns can both go through.
    const isReturn = kind === 'return';
    const result = await write(operation, body, { read: newDocument, identity, repeatable: !isReturn });
    if (result.outcome === 'done') {
      const orderInfo = { amount, orderNo: result.data.common_name, guid: result.data.guid_id };
      return finish(settlement, 'POSThanq', { flag: kind, orderInfo });
    }
    if (result.outcome === 'unknown') settlement.onUnconfirmed?.();
    else if (!isRepeat) return settlement.onRefused(result);

    // A repeat is also refused when the first attempt has arrived in the meantime.
    const check = await settlement.findSaved(briefly);
    if (isSuccess(check) && check.Response) return finish(settlement, 'POSOrderList', { flag: check.Response });
    const isSettled = isSuccess(check) && !isReturn;
    setUnconfirmed(!isSettled);
    if (result.outcome === 'refused') await settlement.onRefused(result);
    else if (isSettled) void tell('Unable to place order!!', unchangedMessage);
  }

  return {
    busy,
    isUnconfirmed,
    /** For the header's back button. */
    onBack: busy ? stay : undefined,
    settle: (settlement: Settlement) => submit(() => send(settlement)),
  };
}
