import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { colors, divider, radius, shadow, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { TillTiles } from './TillTiles';

const columns = [
  { id: 'quantity', name: 'Quantity' },
  { id: 'unitPrice', name: 'Uni...' },
  { id: 'discountPercent', name: 'Dis...' },
  { id: 'discount', name: 'Dis...' },
  { id: 'amount', name: 'Am...' },
] as const;

const lines = [
  { name: "Ladies' black mesh top", quantity: 1, unitPrice: 1.4, discountPercent: 0, discount: 0, amount: 1.4 },
  { name: 'Pink lambskin bracelet', quantity: 1, unitPrice: 495, discountPercent: 0, discount: 0, amount: 495 },
];

/** A sketch of a register: a fixed cart above the keys. */
export function BoxUICopy() {
  return (
    <Screen title="" scroll>
      <View style={styles.cart}>
        <CartTable />
        <View style={styles.subtotal}>
          <Text tone="soft">SUBTOTAL</Text>
          <Text variant="figure">1,993.00</Text>
        </View>
      </View>
      <TillTiles />
    </Screen>
  );
}

/** A tap on a column's label switches between compact and wide columns. */
function CartTable() {
  const { width } = useWindowDimensions();
  const [isWide, setWide] = useState(false);
  const valueWidth = width / (isWide ? 3 : 9);
  const valueCell = [styles.cell, styles.value, { width: valueWidth }];
  // Compact, the whole table fits between the screen's margins.
  const nameCell = [styles.cell, { width: isWide ? width / 2 : width - space(8) - columns.length * valueWidth }];

  return (
    <ScrollView horizontal>
      <View>
        <View style={[styles.row, styles.head]}>
          <View style={nameCell}>
            <Text variant="caption" tone="brand" strong style={styles.name}>
              Description
            </Text>
          </View>
          {columns.map(({ id, name }) => (
            <Touchable key={id} aria-expanded={isWide} onPress={() => setWide(!isWide)} style={valueCell}>
              <Text variant="caption" tone="brand" strong numberOfLines={isWide ? undefined : 1} style={styles.end}>
                {name}
              </Text>
            </Touchable>
          ))}
        </View>
        {lines.map((line) => (
          <View key={line.name} style={styles.row}>
            <View style={nameCell}>
              <Text numberOfLines={1} style={styles.name}>
                {line.name}
              </Text>
            </View>
            {columns.map(({ id }) => (
              <View key={id} style={valueCell}>
                <Text style={styles.end}>{line[id]}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cart: { flexGrow: 1, overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  row: { flexDirection: 'row', ...divider.bottom },
  head: { backgroundColor: colors.brandSoft },
  cell: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(1) },
  value: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.line },
  name: { paddingLeft: space(3) },
  end: { textAlign: 'right' },
  subtotal: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    gap: space(3),
    padding: space(4),
    ...divider.top,
  },
});
