import { useSession } from '@/core/session/session';
import { GetRoundOffValue } from '@/core/values/numbers';

/** Formats an amount as on the till's other screens: rounded, without grouping. */
export function useMoneyText() {
  const currency = useSession((session) => session.CurrencySymbol);
  return (amount: number) => `${currency} ${GetRoundOffValue(amount)}`;
}
