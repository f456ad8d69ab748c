import { StyleSheet, View } from 'react-native';
import { QuantityButton } from '@/core/forms/QuantityButton';
import { go } from '@/core/navigation/navigation';
import { useMoneyText } from '@/core/session/useMoneyText';
import { space } from '@/core/theme';
import { withCode } from '@/core/values/withCode';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { confirm } from '@/platform/feedback';
import type { ReturnCartLine } from '../../lines';
import { FactRows } from '../FactRows';
import { codes, type Labelled } from '../kinds/texts';
import { lineTotal, without } from './returnCart';
import { changeReturnCart } from './useReturnCart';

export function ReturnLineCard({ line, onQuantity }: { line: ReturnCartLine; onQuantity: () => void }) {
  const money = useMoneyText();
  const figures: Labelled[] = [
    ['Avl.Qty:', line.item_available_quantity],
    ['Price:', money(line.selling_price)],
    ['Qty:', line.cartQuantity],
  ];

  async function remove() {
    const message = `Remove ${withCode(line.item_name, line.item_sku)}?`;
    if (await confirm('Are you sure?', { message, danger: true })) changeReturnCart((cart) => without(cart, line));
  }

  return (
    <Card>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text variant="title" numberOfLines={2}>
            {line.item_name}
          </Text>
          <FactRows rows={[[codes(line.item_sku, line.item_ean_code)], figures]} />
          <View style={styles.amounts}>
            <Text variant="title" strong>
              {money(line.effective_selling_price)}
            </Text>
            <Fact strong label="Tol.Amt:" value={money(lineTotal(line))} />
          </View>
        </View>
        <Touchable
          aria-label={`Details of ${line.item_name}`}
          onPress={() => go('BPMProductDetails', { params: { barcode: line.the_sku } })}
        >
          <Picture uri={line.image_url} size={80} fit="contain" />
        </Touchable>
      </View>
      <View style={styles.buttons}>
        <Button kind="text" compact tone="danger" icon="trash-outline" title="Remove" onPress={remove} />
        <QuantityButton quantity={line.cartQuantity} onPress={onQuantity} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space(3) },
  texts: { flex: 1, gap: space(1) },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space(3) },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginLeft: -space(1) },
});
