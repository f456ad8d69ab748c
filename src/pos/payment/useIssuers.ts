import { get } from '@/core/backend/requests';
import { bareList } from '@/core/backend/responses';
import { dataOr, success } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';

const numbered = (names: string[], firstId: number): Choice[] =>
  ['Please Select', ...names].map((name, index) => ({ id: firstId + index, name }));

export const cardTypes = numbered(['Creditcard', 'Debitcard', 'Commercialcard', 'Prepaidcard'], 0);

const usualWallets = numbered(['GPAY', 'PAYTM', 'AMAZON PAY', 'PHONE PE'], 0);

/** An issuer's id is its position in the response. The choice is optional, so a failure just leaves the list empty. */
async function loadIssuers(operation: string) {
  const names = dataOr(await get(operation, '', bareList(s.text)), []);
  return success(names.length > 0 ? numbered(names, -1) : []);
}

export function useIssuers() {
  const banks = useRequest(loadIssuers, 'get_available_banks');
  const wallets = useRequest(loadIssuers, 'get_available_wallets');
  return { banks: banks.data ?? [], wallets: wallets.data ?? usualWallets };
}
