import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { CodeField } from './CodeField';
import { useProductLookup } from './useProductLookup';

/** Finds a product by its SKU or EAN. */
export function SKUSearch(props: ScreenProps<'SKUSearch'>) {
  const { field, isDisabled, search, print } = useProductLookup(props);
  return (
    <Screen
      title="Product Details"
      scroll
      footer={
        <>
          <Button kind="outline" title="Print" disabled={isDisabled('print')} {...print} />
          <Button title="Search" disabled={isDisabled('search')} {...search} />
        </>
      }
    >
      <Banner />
      <Card>
        <CodeField {...field} />
      </Card>
    </Screen>
  );
}

function Banner() {
  const { height } = useWindowDimensions();
  return (
    <HeaderBand>
      <View style={[styles.banner, { minHeight: height / 5 }]}>
        <View style={styles.texts}>
          <Text variant="display" tone="onBrand">
            Product List
          </Text>
          <Text variant="large" tone="onBrandSoft">
            wanna search
          </Text>
        </View>
        <Touchable aria-label="Add Product" onPress={() => go('AddProduct')} style={styles.circle}>
          <Icon name="sunny-outline" size={48} color={colors.onBrand} />
        </Touchable>
      </View>
    </HeaderBand>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: space(4), paddingHorizontal: space(2) },
  texts: { flex: 1, gap: space(1) },
  circle: {
    padding: space(6),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.onBrandSoft,
    borderRadius: space(16),
  },
});
