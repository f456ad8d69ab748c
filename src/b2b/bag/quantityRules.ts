import { tell, toast } from '@/platform/feedback';
import type { QuantityRules } from '@/wms/public';
import { parseQuantity } from '../orderGrid/rules';
import type { WebCartItem } from './bag';

/** A line's quantity lies between 0, which removes it, and the available quantity. */
export function quantityRules({ quantity, available_qty }: Pick<WebCartItem, 'quantity' | 'available_qty'>) {
  const limit = `Avail qty is ${available_qty}`;
  return {
    step(text, step) {
      const next = Math.max(parseQuantity(text) + step, 0);
      if (step < 0 || next <= available_qty) return String(next);
      toast(limit);
      tell(limit);
      return text;
    },
    type(text) {
      const typed = parseQuantity(text);
      if (typed <= available_qty) return String(typed);
      toast(limit);
      return '0';
    },
    canSave: (text) => parseQuantity(text) !== quantity,
  } satisfies QuantityRules;
}
