import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { noEffect } from '../noEffect';

const functionRows = [
  ['Gift Card (menu)', 'Lookup', 'Park Sale'],
  ['Customer (menu)', 'Prints (menu)', 'Retrieve Parked Sale'],
];

const payments = [
  { name: 'Cash Payment', color: colors.brand },
  { name: 'MPOS Payment', color: colors.brand },
  { name: 'Go to Payment', color: colors.goodText },
];

/** The register's function keys, above its larger payment keys. */
export function TillTiles() {
  return (
    <View style={styles.grid}>
      {functionRows.map((names) => (
        <View key={names[0]} style={styles.row}>
          {names.map((name) => (
            <Tile key={name} name={name} color={colors.brandRaised} />
          ))}
        </View>
      ))}
      <View style={[styles.row, styles.tall]}>
        {payments.map((payment) => (
          <Tile key={payment.name} {...payment} />
        ))}
      </View>
    </View>
  );
}

function Tile({ name, color }: { name: string; color: string }) {
  return (
    <Touchable onPress={noEffect} style={[styles.tile, { backgroundColor: color }]}>
      <Icon name="gift-outline" color={colors.onBrand} />
      <Text variant="caption" tone="onBrand" center>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  grid: { gap: space(2) },
  row: { minHeight: space(20), flexDirection: 'row', gap: space(2) },
  tall: { minHeight: space(30) },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    padding: space(1),
    borderRadius: radius.control,
  },
});
