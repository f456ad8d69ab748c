import { useSession } from '@/core/session/session';
import { amountText } from '@/core/values/numbers';

/** Returns `amountText` for the tenant's currency. */
export function useAmountText() {
  const currency = useSession((session) => session.CurrencySymbol);
  return (amount: number) => amountText(amount, currency);
}
