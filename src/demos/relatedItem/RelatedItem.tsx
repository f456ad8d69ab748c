/*
 * Shows one product card whose picture, name and details are fixed, while its prices, stock notice
 * and actions depend on the row in the route's parameters. Taps on the card and its buttons pass
 * through withProduct, which either runs the action with that row or shows a toast. Adding to the
 * wishlist also goes through useSubmit, whose busy flag shows the loading modal.
 */
import { StyleSheet, View } from 'react-native';
import { addTo, CardButton, RowCard, replaceWithDetails } from '@/b2b/public';
import { useSubmit } from '@/core/backend/useSubmit';
import { Screen } from '@/core/frame/Screen';
import { LoadingModal } from '@/core/modals/LoadingModal';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useSession } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { toast } from '@/platform/feedback';
import { type ItemPrices, priceLine, type RelatedItemRow } from './relatedItemRow';

/**
 * The margin is given and not computed from the prices, so keep the three in step: 999 less 749 is
 * 250, about 25% of 999.
 */
const samplePrices: ItemPrices = { selling_price: 749, mrp: 999, marginpercentage: 25 };

/** A product card with sample texts. Without a product it shows sample prices too, and sends nothing. */
export function RelatedItem({ route, navigation }: ScreenProps<'RelatedItem'>) {
  const dataRow = route.params?.dataRow;
  const currency = useSession((session) => session.CurrencySymbol);
  const wishlist = useSubmit();
  // Takes an action and returns a press handler. The action receives a row that is known to exist,
  // so the handlers below need no check of their own.
  const withProduct = (action: (row: RelatedItemRow) => unknown) => () =>
    dataRow ? action(dataRow) : toast('This is a sample product');

  // The notice appears only for a quantity of exactly 0. A missing row or a missing quantity shows
  // none. The cart button calls addTo directly, so the loading modal belongs to the wishlist
  // alone.
  return (
    <Screen title="Related Item" scroll>
      <View style={styles.stage}>
        <RowCard
          picture=""
          name="Classic cotton shirt"
          details={<SampleDetails />}
          prices={priceLine(dataRow ?? samplePrices, currency)}
          notice={dataRow?.available_qty === 0 ? dataRow.unavailable : undefined}
          onPress={withProduct((row) => navigation.dispatch(replaceWithDetails(row)))}
          side="right"
        >
          <CardButton icon="cart-outline" label="Add to cart" onPress={withProduct((row) => addTo('cart', row))} />
          <CardButton
            icon="bookmark-outline"
            label="Add to wishlist"
            onPress={withProduct((row) => wishlist.submit(() => addTo('wishlist', row)))}
          />
        </RowCard>
      </View>
      <LoadingModal modalVisible={wishlist.busy} goBackHandlerBack={navigation.goBack} />
    </Screen>
  );
}

/**
 * Fixed texts, shown also when the route brings a real product.
 */
const SampleDetails = () => (
  <>
    <Text variant="caption" tone="soft" numberOfLines={1}>
      Regular fit, full sleeves
    </Text>
    <View style={styles.ratingRow}>
      <View style={styles.rating}>
        <Text variant="caption" tone="onBrand" strong>
          4.6
        </Text>
        <Icon name="star" size={12} color={colors.onBrand} />
      </View>
      <Text variant="caption" tone="soft" style={styles.purchases}>
        (8)
      </Text>
      <Icon name="shield-checkmark" size={20} color={colors.brand} />
    </View>
  </>
);

/**
 * The count in brackets takes the free width of its row, which pushes the shield to the far end.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center' },
  ratingRow: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  rating: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: space(1.5),
    paddingVertical: 2,
    borderRadius: space(1.5),
    backgroundColor: colors.goodText,
  },
  purchases: { flex: 1 },
});
