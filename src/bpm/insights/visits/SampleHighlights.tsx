import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

const trends = {
  up: { icon: 'arrow-up', color: colors.goodText, tone: 'good' },
  down: { icon: 'arrow-down', color: colors.danger, tone: 'danger' },
} as const;

const tiles = [
  { name: 'Total enquires', value: 2.7, trend: trends.up, change: 1.4 },
  { name: 'Pattern', value: 183, trend: trends.down, change: 1.2 },
  { name: 'Fit', value: 71, trend: trends.up, change: 2.2 },
  { name: 'Color', value: 4, trend: trends.down, change: -5.99 },
  { name: 'Size', value: 183, trend: trends.down, change: -0.88 },
  { name: 'Price', value: 71, trend: trends.up, change: 5 },
];

/** Six tiles of fixed sample data, in two columns. */
export function SampleHighlights() {
  return (
    <View style={styles.section}>
      <Text role="heading" variant="title">
        Highlights
      </Text>
      <View style={styles.grid}>
        {tiles.map(({ name, value, trend, change }) => (
          <Card key={name} style={styles.tile}>
            <Text tone="soft">{name}</Text>
            <View style={styles.figures}>
              <Text variant="figure" style={styles.value}>{`${value}M`}</Text>
              <Icon name={trend.icon} size={14} color={trend.color} />
              <Text variant="caption" tone={trend.tone} strong>{`${change}%`}</Text>
            </View>
          </Card>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space(3), padding: space(4) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) },
  tile: { flexGrow: 1, flexBasis: '40%', gap: space(1), padding: space(3) },
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 2 },
  value: { flexGrow: 1 },
});
