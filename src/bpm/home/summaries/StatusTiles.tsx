import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon, type IconProps } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

interface StatusTile {
  id: string;
  name: string;
  count: number;
  icon?: Pick<IconProps, 'family' | 'name'>;
  onPress: () => void;
}

/** Counts by status as a grid of coloured tiles. */
export function StatusTiles({ tiles }: { tiles: readonly StatusTile[] }) {
  return (
    <View style={styles.grid}>
      {tiles.map(({ id, name, count, icon, onPress }, index) => (
        <View key={id} style={styles.cell}>
          <Card
            label={`${name}, ${count}`}
            onPress={onPress}
            style={[styles.tile, index % 2 === 1 && styles.alternate]}
          >
            <View style={styles.top}>
              <Text variant="figure" tone="onBrand" numberOfLines={1} adjustsFontSizeToFit style={styles.count}>
                {count}
              </Text>
              {icon ? <Icon {...icon} size={18} color={colors.onBrandSoft} /> : null}
            </View>
            <Text variant="caption" tone="onBrand" numberOfLines={3} maxFontSizeMultiplier={1.3}>
              {name}
            </Text>
          </Card>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -2 },
  cell: { width: '25%', padding: 2 },
  tile: { flexGrow: 1, minHeight: 80, gap: space(1), padding: 6, backgroundColor: colors.brand },
  alternate: { backgroundColor: colors.textSoft },
  top: { flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1 },
});
