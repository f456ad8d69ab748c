import type { QuantityRules } from '@/core/forms/QuantitySheet';
import { limitedStep } from '@/core/forms/quantities';
import { toast } from '@/platform/feedback';
import { parseQuantity } from '@/product/public';
import type { WebCartItem } from './bag';

/** A line's quantity lies between 0, which removes it, and the available quantity. */
export function quantityRules({ quantity, available_qty }: Pick<WebCartItem, 'quantity' | 'available_qty'>) {
  const limit = `Avail qty is ${available_qty}`;
  return {
    step: limitedStep({ min: 0, max: available_qty, message: limit }),
    type(text) {
      const typed = parseQuantity(text);
      if (typed <= available_qty) return String(typed);
      toast(limit);
      return '0';
    },
    canSave: (text) => parseQuantity(text) !== quantity,
  } satisfies QuantityRules;
}
