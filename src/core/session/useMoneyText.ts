import { amountText } from '@/core/values/numbers';
import { useSession } from './session';

/** `amountText` in the session's currency. */
export function useMoneyText() {
  const currency = useSession((session) => session.CurrencySymbol);
  return (amount: number | string | undefined, form?: 'bare') => amountText(amount, currency, form);
}
