import { useState } from 'react';
import { InputRow, PickRow } from '@/core/forms/FormRows';
import { FormSheet } from '@/core/forms/FormSheet';
import { useSession } from '@/core/session/session';
import { selectOnFocus } from '@/platform/ui/selectOnFocus';
import { usePOSVariables } from '../variables';
import { AmountBanner } from './PaymentSummary';
import { amountOf, type Bill, changeOf, pendingOf, typedAmount } from './tenders';

type CashSheetProps = Bill & { onCustomer: () => void; onClose: () => void };

/** The amount entered here replaces any earlier cash. */
export function CashSheet({ total, tenders, onChange, onCustomer, onClose }: CashSheetProps) {
  const currency = useSession((session) => session.CurrencySymbol);
  const customer = usePOSVariables((pos) => pos.POSCustomerData);
  const [typed, setTyped] = useState<string>();
  const text = typed ?? String(tenders.cash || '');
  const due = pendingOf(total, { ...tenders, cash: 0 });
  const withCash = { ...tenders, cash: amountOf(text) };
  // Nothing in place of an earlier amount takes the cash off the bill.
  const canPay = typed !== undefined && (withCash.cash > 0 || tenders.cash > 0);

  function pay() {
    if (!canPay) return;
    onChange(withCash);
    onClose();
  }

  return (
    <FormSheet
      visible
      title="PAY BY CASH"
      onClose={onClose}
      confirm={{ title: 'Pay', disabled: !canPay, onPress: pay }}
    >
      <PickRow
        value={customer.id > 0 ? `${customer.PhoneNumber}( Mr./Ms.${customer.name})` : ''}
        placeholder="Please select customer"
        icon={customer.id > 0 ? 'chevron-forward' : 'information-circle-outline'}
        onPress={onCustomer}
      />
      <AmountBanner label="Pending Payable" amount={due} />
      <InputRow
        label="Customer Paid"
        placeholder={`${currency} 0.00`}
        figure="decimal"
        textAlign="center"
        large
        autoFocus
        // Only an earlier amount: Android can select again after the first key, and the second would replace it.
        {...(typed === undefined && tenders.cash > 0 && selectOnFocus)}
        value={text}
        onChange={(next) => setTyped(typedAmount(next, text))}
        onSubmitEditing={pay}
      />
      <AmountBanner label="Refund Amount" amount={changeOf(total, withCash)} isChange />
    </FormSheet>
  );
}
