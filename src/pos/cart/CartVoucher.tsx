import { useState } from 'react';
import { useMoneyText } from '@/core/session/useMoneyText';
import { BenefitRow } from './BenefitRow';
import { setBenefits, useBenefits } from './benefits';
import { GiftVoucherPanel } from './GiftVoucherPanel';
import { sendOtp } from './otp';
import type { CartTotals } from './totals';

/**
 * A gift voucher taken off the cart's total. Unlike one on the payment screen it doesn't reach the order, so the backend
 * never marks it as spent; the cart has no button for it.
 */
export function CartVoucher({ startsOpen, totals }: { startsOpen: boolean; totals: CartTotals }) {
  const money = useMoneyText();
  const { voucher } = useBenefits();
  const [isOpen, setOpen] = useState(startsOpen);
  const [code, setCode] = useState('');

  if (isOpen) {
    return (
      <GiftVoucherPanel
        code={code}
        onCodeChange={setCode}
        pending={totals.total}
        resendOtp={sendOtp}
        onApply={(applied) => setBenefits({ voucher: applied })}
        onClose={() => setOpen(false)}
      />
    );
  }
  return voucher ? (
    <BenefitRow
      name="Gift Voucher"
      icon="gift-outline"
      applied={`${voucher.code}(${money(totals.gift)})`}
      onRemove={() => setBenefits({ voucher: undefined })}
    />
  ) : null;
}
