import { StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { withCode } from '@/core/values/withCode';
import { Badge } from '@/core/widgets/Badge';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { IconButton } from '@/core/widgets/IconButton';
import { Picture } from '@/core/widgets/Picture';
import { QuantityPill } from '@/core/widgets/QuantityPill';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { type BinItemLine, limitOf } from './lines';

interface LineRowProps {
  line: BinItemLine;
  /** Why its verification or its transfer failed. */
  problem?: string;
  disabled: boolean;
  onEdit: () => void;
  onLongPress: () => void;
  /** Adds the trash button. */
  onRemove?: () => void;
}

export function LineRow({ line, problem, disabled, onEdit, onLongPress, onRemove }: LineRowProps) {
  const { style, brandName, itemDescription, barcode, diff1, diff2, binId, itemId, order, units, unconfirmed } = line;
  const isComplete = units >= limitOf(line);
  return (
    <Card inList wrong={Boolean(problem)} style={styles.card}>
      <View style={styles.row}>
        <Touchable onLongPress={onLongPress} style={styles.item}>
          <Picture uri={line.imageURL} size={touch.min} />
          <View style={styles.texts}>
            {style ? (
              <Text variant="caption" tone="soft">
                {withCode(style, brandName)}
              </Text>
            ) : null}
            <Text strong>{withCode(itemDescription, barcode)}</Text>
            <Text tone="soft">{`Color:${diff1}   Size:${diff2}`}</Text>
            <View style={styles.ids}>
              <Fact label="BinId:" value={binId} />
              <Text tone="soft">{`ItemId:${itemId}`}</Text>
            </View>
            {order ? <Text>{`Order Qty: ${order.orderQuantity}  Picked Qty:${order.pickedQuantity}`}</Text> : null}
          </View>
        </Touchable>
        <View>
          <QuantityPill
            quantity={units}
            isComplete={isComplete}
            // What may have been sent can't be taken back here.
            edit={{
              label: `Units of ${barcode}`,
              onPress: onEdit,
              disabled: disabled || unconfirmed !== undefined,
            }}
          />
          {onRemove ? (
            <IconButton
              icon="trash-outline"
              label={`Remove ${barcode}`}
              color={colors.danger}
              disabled={disabled}
              onPress={onRemove}
            />
          ) : null}
        </View>
      </View>
      {problem ? <Text tone="danger">{problem}</Text> : null}
      {unconfirmed && units > 0 ? <Badge text="May have been saved" tone="warning" /> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(2), padding: space(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: 2 },
  ids: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(2) },
});
