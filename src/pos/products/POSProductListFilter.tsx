import { useIsFocused } from '@react-navigation/native';
import { Panel } from '@/core/modals/Panel';
import type { ScreenProps } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Message } from '@/core/widgets/Message';

type ProductFilterResult = {
  filter_data: { filter_type: number; filter_id: number; filter_value: string }[];
  price_min: number;
  price_max: number;
};

interface POSProductListFilterProps {
  visible: boolean;
  onClose: () => void;
  filterDataBack?: (result: ProductFilterResult) => void;
}

/** The backend has no source of filter categories for a store's products, so there is nothing to choose or reset. */
export function POSProductListFilter({ visible, onClose, filterDataBack }: POSProductListFilterProps) {
  const apply = () => {
    filterDataBack?.({ filter_data: [], price_min: 0, price_max: 0 });
    onClose();
  };
  return (
    <Panel
      visible={visible}
      title="Filter by"
      onClose={onClose}
      footer={
        <>
          <Button kind="outline" title="RESET" onPress={() => {}} />
          <Button title="APPLY" onPress={apply} />
        </>
      }
    >
      <Message icon="filter" text="No filters available" />
    </Panel>
  );
}

/** The panel, opened by name. */
export function ProductFilterScreen({ navigation }: ScreenProps<'POSProductListFilter'>) {
  return <POSProductListFilter visible={useIsFocused()} onClose={navigation.goBack} />;
}
