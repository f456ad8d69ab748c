import { go } from '@/core/navigation/navigation';
import { Action } from './Action';

/** Opens a variant's stock in every facility. */
export function OmniInventory({ barcode }: { barcode: string }) {
  const open = () => go('BPMInventoryStoreWiseList', { barcode });
  return <Action title="Omni Inventory" icon="storefront-outline" onPress={open} />;
}
