import { QuantitySheet } from '@/core/forms/QuantitySheet';
import type { ReturnCartLine } from '../../lines';
import { isValidQuantity, withQuantity } from './returnCart';
import { changeReturnCart } from './useReturnCart';

export function ReturnQuantitySheet({ line, onClose }: { line: ReturnCartLine; onClose: () => void }) {
  const available = line.item_available_quantity;
  const limits = { min: 1, max: available, message: `Avail qty is only ${available}` };

  return (
    <QuantitySheet
      title={`Select Quantity (Avl.Qty: ${available})`}
      label={line.item_name}
      quantity={line.cartQuantity}
      confirmTitle="UPDATE"
      rules={{ limits, canSave: (text) => Number(text) !== line.cartQuantity && isValidQuantity(line, Number(text)) }}
      onSave={async (text) => {
        changeReturnCart((cart) => withQuantity(cart, line, Number(text)));
        return undefined;
      }}
      onClose={onClose}
    />
  );
}
