import type { ReturnCartLine } from '@/core/session/posLines';
import { tell, toast } from '@/platform/feedback';
import { QuantitySheet } from '@/wms/public';
import { isValidQuantity, withQuantity } from './returnCart';
import { changeReturnCart } from './useReturnCart';

export function ReturnQuantitySheet({ line, onClose }: { line: ReturnCartLine; onClose: () => void }) {
  const available = line.item_available_quantity;

  function step(text: string, by: 1 | -1) {
    const next = (Number(text) || 0) + by;
    if (by === 1 && next > available) {
      const limit = `Avail qty is only ${available}`;
      toast(limit);
      tell(limit);
      return text;
    }
    return String(Math.min(Math.max(next, 1), available));
  }

  return (
    <QuantitySheet
      title={`Select Quantity (Avl.Qty: ${available})`}
      label={line.item_name}
      quantity={line.cartQuantity}
      confirmTitle="UPDATE"
      rules={{ step, canSave: (text) => Number(text) !== line.cartQuantity && isValidQuantity(line, Number(text)) }}
      onSave={async (text) => {
        changeReturnCart((cart) => withQuantity(cart, line, Number(text)));
        return undefined;
      }}
      onClose={onClose}
    />
  );
}
