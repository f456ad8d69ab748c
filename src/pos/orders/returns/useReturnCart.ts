import type { ReturnCartLine } from '@/core/session/posLines';
import { GetGlobalPOSVariables, SetGlobalPOSVariables, usePOSVariables } from '@/core/session/variables';

/** The lines being returned. The item list, the return checkout and the payment screen all work on this one list. */
export const useReturnCart = () => usePOSVariables((pos) => pos.POSReturnCartItemsData);

export function changeReturnCart(update: (cart: ReturnCartLine[]) => ReturnCartLine[]) {
  SetGlobalPOSVariables({ POSReturnCartItemsData: update(GetGlobalPOSVariables().POSReturnCartItemsData) });
}
