import { View } from 'react-native';
import type { RequestState } from '@/core/backend/useRequest';
import { Option } from '@/core/forms/Option';
import { Panel } from '@/core/modals/Panel';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { chooseStore, noStoresMessage, type PortalStore, useB2BVariables } from '@/product/public';

interface StoresPanelProps {
  visible: boolean;
  stores: RequestState<PortalStore[]>;
  onClose: () => void;
}

/** Chooses the store whose stock the shop shows and orders from. */
export function StoresPanel({ visible, stores, onClose }: StoresPanelProps) {
  const current = useB2BVariables((b2b) => b2b.StoreId);

  return (
    <Panel visible={visible} onClose={onClose} title="Stores" hasCloseButton scroll>
      {stores.data?.length ? (
        <Card>
          <View role="radiogroup" aria-label="Stores">
            {stores.data.map(({ row_id, name }) => (
              <Option
                key={row_id}
                name={name}
                checked={row_id === current}
                onPress={() => {
                  chooseStore(row_id);
                  onClose();
                }}
              />
            ))}
          </View>
        </Card>
      ) : stores.isLoading || stores.message ? (
        <LoadingOrError message={stores.message} onRetry={stores.reload} />
      ) : (
        <Message icon="storefront-outline" text={noStoresMessage} />
      )}
    </Panel>
  );
}
