import { useState } from 'react';
import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { InputRow } from '@/core/forms/FormRows';
import { unknownFigure } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { tell } from '@/platform/feedback';
import { amountOf, typedAmount } from '../payment/tenders';
import { BenefitRow } from './BenefitRow';
import { setBenefits } from './benefits';
import { OtpPanel } from './OtpPanel';
import { sendOtp } from './otp';
import type { CartTotals } from './totals';

const loadPoints = (customerId: number) =>
  get('get_customer_loyalty', customerId, envelope({ loyalty_points: s.number }));

/** The cart's loyalty row, and the panel that redeems points. */
export function LoyaltyPoints({ customerId, totals }: { customerId: number; totals: CartTotals }) {
  const loyalty = useRequest(loadPoints, customerId, { reloadOn: ['return'] });
  const available = loyalty.data?.loyalty_points;
  /** Undefined while the panel is closed. */
  const [entry, setEntry] = useState<string>();

  function type(text: string) {
    const next = typedAmount(text, entry ?? '');
    if (amountOf(next) > (available ?? 0)) void tell("Sorry, can't use more than you have!!");
    else if (amountOf(next) > totals.payable) void tell("Sorry, can't use more than the bill!!");
    else setEntry(next);
  }

  return (
    <>
      <BenefitRow
        name="Loyalty points"
        note={` (Avl. ${available ?? unknownFigure})`}
        icon="star-outline"
        applied={totals.redeemed > 0 ? `${totals.redeemed} points` : undefined}
        onApply={() => setEntry('')}
        onRemove={() => setBenefits({ points: 0 })}
      />
      {entry === undefined ? null : (
        <OtpPanel
          title="Loyalty Points"
          entry={entry}
          missing={amountOf(entry) > 0 ? '' : 'Enter loyalty points!!'}
          sendOtp={sendOtp}
          onVerified={() => setBenefits({ points: amountOf(entry) })}
          onClose={() => setEntry(undefined)}
        >
          <InputRow
            label="Loyalty Points"
            figure="numeric"
            autoFocus
            editable={available !== undefined}
            value={entry}
            onChange={type}
          />
          <Text tone="soft">{`(Avl pts: ${available ?? unknownFigure})`}</Text>
          <RetryBanner message={loyalty.message} onRetry={loyalty.reload} />
        </OtpPanel>
      )}
    </>
  );
}
