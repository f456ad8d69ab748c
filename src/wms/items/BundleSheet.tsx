import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { useMoneyText } from '@/core/session/useMoneyText';
import { divider, space } from '@/core/theme';
import { Fact } from '@/core/widgets/Fact';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import type { BundleDetails } from './records';

interface BundleSheetProps {
  /** The bundle's own SKU. */
  sku: string;
  bundle: BundleDetails;
  onClose: () => void;
}

/** The items that make up a bundle line. */
export function BundleSheet({ sku, bundle, onClose }: BundleSheetProps) {
  const money = useMoneyText();
  return (
    <BottomSheet visible title={`SKU: ${sku}`} onClose={onClose}>
      <StrayCodes />
      {bundle.bundle_items.map((item) => (
        <View key={`${item.row_id} ${item.the_sku}`} style={styles.item}>
          <Picture uri={item.the_sku_image} size={88} />
          <View style={styles.texts}>
            <Text variant="title">{item.the_sku_name}</Text>
            <Fact label="SKU:" value={item.the_sku} />
            {bundle.available_variants
              .filter(({ productid }) => productid === item.row_id)
              .map(({ name, value }) => (
                <Fact key={`${name} ${value}`} label={`${name}:`} value={value} />
              ))}
            <Text strong>{money(item.selling_price)}</Text>
            <Fact label="Quantity:" value={item.quantity} />
          </View>
        </View>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    gap: space(3),
    paddingTop: space(3),
    ...divider.top,
  },
  texts: { flex: 1, gap: 2 },
});
