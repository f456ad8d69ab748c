import { GetRoundOffValue } from '@/core/values/numbers';
import { useSession } from './session';

/** Formats an amount in the session's currency: rounded and, unlike `amountText`, without grouping or padded decimals. */
export function useMoneyText() {
  const currency = useSession((session) => session.CurrencySymbol);
  return (amount?: number) => `${currency} ${GetRoundOffValue(amount)}`;
}
