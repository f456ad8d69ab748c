import { StyleSheet, View } from 'react-native';
import { inOrder } from '@/core/backend/turns';
import { scanToast } from '@/core/scanning/scanToast';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, radius, space, touch } from '@/core/theme';
import { withCode } from '@/core/values/withCode';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { addToCart } from '../cart/addToCart';
import { goodsOf } from '../cart/cart';
import { missingPerson } from '../people/people';
import { GetGlobalPOSVariables, usePOSVariables } from '../variables';
import { type POSStoreProduct, pricesOf } from './products';

export function POSProductCard({ dataRow: product }: { dataRow: POSStoreProduct }) {
  const money = useMoneyText();
  const { price, mrp, discount } = pricesOf(product);
  const offer = discount === undefined ? '' : `${discount}% off`;
  return (
    <Card inList style={styles.card}>
      <View>
        <Picture uri={product.the_sku_image} fit="contain" style={styles.picture} />
        {offer ? (
          <Text aria-hidden variant="caption" center numberOfLines={1} maxFontSizeMultiplier={1} style={styles.offer}>
            {offer}
          </Text>
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text strong numberOfLines={2}>
          {product.the_sku_name}
        </Text>
        <Text variant="caption" tone="soft" numberOfLines={2}>
          {withCode(product.the_sku, product.the_ean)}
        </Text>
        <View style={styles.prices}>
          {offer ? (
            <Text variant="caption" tone="soft" struck>
              {money(mrp, 'bare')}
            </Text>
          ) : null}
          <Text variant="title" strong>
            {money(price)}
          </Text>
          {offer ? (
            <Text variant="caption" tone="brand" strong>
              {offer}
            </Text>
          ) : null}
        </View>
      </View>
      <AddButton product={product} />
    </Card>
  );
}

async function add(product: POSStoreProduct) {
  const people = GetGlobalPOSVariables();
  const result = await inOrder(goodsOf(people.POSCustomerData.id), 'adds', () => addToCart(product, people));
  // A missing person has had its alert.
  if (!result.isCounted && !missingPerson()) scanToast(result.message, result);
}

function AddButton({ product }: { product: POSStoreProduct }) {
  const isInCart = usePOSVariables((pos) => pos.POSCartItemsSKUBaseRowIdsArray.includes(product.skubase_row_id));
  return (
    <Touchable
      aria-label={`Add ${product.the_sku_name} to cart${isInCart ? ', in cart' : ''}`}
      onPress={() => add(product)}
      style={[styles.add, isInCart && styles.added]}
    >
      <Icon name={isInCart ? 'cart' : 'cart-outline'} size={24} color={isInCart ? colors.warning : colors.textSoft} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space(3),
  },
  picture: { width: 70, height: 80 },
  offer: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: colors.card },
  texts: { flex: 1, gap: space(1) },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space(2) },
  add: {
    width: touch.min,
    height: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
  added: { backgroundColor: colors.warningSoft },
});
