import type { ReturnCartLine } from '../../lines';
import { GetGlobalPOSVariables, SetGlobalPOSVariables, usePOSVariables } from '../../variables';

/** The lines being returned. The item list, the return checkout and the payment screen all work on this one list. */
export const useReturnCart = () => usePOSVariables((pos) => pos.POSReturnCartItemsData);

export function changeReturnCart(update: (cart: ReturnCartLine[]) => ReturnCartLine[]) {
  SetGlobalPOSVariables({ POSReturnCartItemsData: update(GetGlobalPOSVariables().POSReturnCartItemsData) });
}
