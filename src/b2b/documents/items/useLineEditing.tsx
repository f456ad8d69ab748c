import { useState } from 'react';
import { isSuccess } from '@/core/backend/result';
import { perform, write } from '@/core/backend/write';
import { QuantitySheet } from '@/core/forms/QuantitySheet';
import { useModal } from '@/core/modals/useModal';
import { withCode } from '@/core/values/withCode';
import { toast } from '@/platform/feedback';
import {
  type BundleDetails,
  BundleSheet,
  isPending,
  LineRow,
  loadBundle,
  pricedItem,
  type VoucherDocument,
  type VoucherItem,
} from '@/wms/public';
import { isValidQuantity, quantityBody } from './lines';

/** The rows of the line list and their sheets. Lines can change only once the header has shown a pending document. */
export function useLineEditing(voucherType: number, header: VoucherDocument | undefined, onChanged: () => void) {
  const { subject: edited, open, close } = useModal<VoucherItem>();
  const [bundle, setBundle] = useState<{ sku: string; bundle: BundleDetails }>();
  const [isRemoving, setRemoving] = useState(false);
  const isEditable = isPending(header);

  async function saveQuantity(line: VoucherItem, text: string) {
    const body = quantityBody(voucherType, header ?? {}, line.facility_sku_row_id, text);
    const result = await write('voucher_item_insert__update', body, { sets: line.facility_sku_row_id });
    if (result.outcome === 'refused') {
      toast('Item failed to update!!');
      return result.message;
    }
    if (result.outcome === 'done') {
      toast('Item updated successfully!!');
      onChanged();
    }
    return undefined;
  }

  async function remove(line: VoucherItem) {
    const { outcome } = await perform(
      'remove_item_by_item_id',
      { voucher_type: voucherType, item_row_id: line.facility_sku_row_id },
      {
        sets: line.facility_sku_row_id,
        confirm: {
          title: 'Are you sure',
          message: `${withCode(line.name, line.the_sku)}\nDo you want to delete?`,
          yes: 'YES',
          danger: true,
          dismissable: false,
        },
        done: 'Item removed successfully!!',
        failed: 'Failed to remove item!!',
      },
    );
    if (outcome === 'done') onChanged();
  }

  async function openBundle(line: VoucherItem) {
    const result = await loadBundle(line.bundle_id);
    if (isSuccess(result)) setBundle({ sku: line.the_sku, bundle: result.Response });
  }

  return {
    renderLine: (line: VoucherItem) => (
      <LineRow
        line={line}
        facts={pricedItem}
        quantity={line.order_quantity}
        onBundle={openBundle}
        onQuantity={isEditable ? open : undefined}
        onLongPress={isEditable ? () => setRemoving(!isRemoving) : undefined}
        onRemove={isEditable && isRemoving ? remove : undefined}
      />
    ),
    sheets: (
      <>
        {edited && (
          <QuantitySheet
            title={edited.name || edited.the_sku}
            label="Quantity update: "
            code={edited.the_sku}
            quantity={edited.order_quantity}
            rules={{ canSave: isValidQuantity }}
            onSave={(text) => saveQuantity(edited, text)}
            onClose={close}
          />
        )}
        {bundle && <BundleSheet {...bundle} onClose={() => setBundle(undefined)} />}
      </>
    ),
  };
}
