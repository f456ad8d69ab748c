import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { go } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import { unknownFigure } from '@/core/values/numbers';
import type { PeriodDates } from '@/core/values/periods';
import { Card } from '@/core/widgets/Card';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { listParams, loadCounts, type OrderView } from './orderViews';

/** The counts of one view in a period; each opens the documents behind it. */
export function OrderTiles({ view, dates }: { view: OrderView; dates: PeriodDates }) {
  const { data: counts, message, reload } = useRequest(loadCounts, { view, dates }, { reloadOn: ['return', 'change'] });
  return (
    <>
      <RetryBanner message={message} onRetry={reload} />
      <View style={styles.grid}>
        {view.tiles.map((tile) => (
          <View key={tile.name} style={styles.cell}>
            <Card onPress={() => go('B2BVoucherList', listParams(view, tile, dates))} style={styles.tile}>
              <Text variant="caption" tone="soft" maxFontSizeMultiplier={1.3}>
                {tile.name}
              </Text>
              <Text variant="figure" tone="brand" numberOfLines={1} adjustsFontSizeToFit>
                {counts ? (counts[tile.field] ?? 0) : unknownFigure}
              </Text>
            </Card>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space(1) },
  cell: { width: '33.33%', padding: space(1) },
  tile: { flexGrow: 1, justifyContent: 'space-between', gap: space(1), padding: space(3) },
});
