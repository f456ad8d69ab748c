import type { QuantityRules } from '@/core/forms/QuantitySheet';
import { parseQuantity } from '@/product/public';
import type { WebCartItem } from './bag';

type Limits = Pick<WebCartItem, 'quantity' | 'available_qty'>;

const limitMessage = ({ available_qty }: Limits) => `Avail qty is ${available_qty}`;

/** A line's quantity lies between 0, which removes it, and the available quantity. */
export const quantityRules = (line: Limits) =>
  ({
    limits: { min: 0, max: line.available_qty, message: limitMessage(line) },
    type: (text) => String(parseQuantity(text)),
    canSave: (text) => parseQuantity(text) !== line.quantity,
  }) satisfies QuantityRules;

/** Why a typed quantity can't be saved. A line that has more than is available can still be lowered. */
export const objectionTo = (line: Limits, quantity: number) =>
  quantity > Math.max(line.available_qty, line.quantity) ? limitMessage(line) : undefined;
