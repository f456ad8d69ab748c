import { sum } from '@/core/values/money';
import { readNumber } from '@/core/values/numbers';
import { tell, toast } from '@/platform/feedback';

/** The leading whole number of a text, or null. */
export function typedQuantity(text: string) {
  const quantity = Math.trunc(readNumber(text));
  return Number.isNaN(quantity) ? null : quantity;
}

/** The text after the plus or minus button. Minus stops at 1. */
export function stepQuantity(text: string, step: 1 | -1) {
  const next = (typedQuantity(text) ?? 0) + step;
  return step < 0 && next < 1 ? text : String(next);
}

/** The `step` rule of a quantity with a limit: plus stops at `max` and shows the message, minus stops at `min`. */
export function limitedStep({ min, max, message }: { min: number; max: number; message: string }) {
  return (text: string, step: 1 | -1) => {
    const next = sum([readNumber(text) || 0, step]);
    if (step === -1 || next <= max) return String(Math.max(next, min));
    toast(message);
    void tell(message);
    return text;
  };
}
