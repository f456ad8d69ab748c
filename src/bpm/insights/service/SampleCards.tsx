import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ChartWebView } from '@/core/charts/ChartWebView';
import { chartColors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { sampleColumns, sampleLegend, samplePie } from './sampleCharts';

/** Two cards of fixed sample data. */
export function SampleCards() {
  const { height } = useWindowDimensions();
  return (
    <>
      <Card title="My Location Summary" style={{ minHeight: height * 0.4 }}>
        <Text tone="soft">On a scale of 1-5 how clean was the store?</Text>
        <View style={styles.halves}>
          <View style={styles.legend}>
            {sampleLegend.map((text, index) => (
              <View key={text} style={styles.entry}>
                <View style={[styles.swatch, { backgroundColor: chartColors.survey[index] }]} />
                <Text variant="caption" style={styles.fill}>
                  {text}
                </Text>
              </View>
            ))}
          </View>
          <ChartWebView {...samplePie} style={styles.fill} />
        </View>
      </Card>
      <Card title="My Location Summary" style={{ minHeight: (height * 5) / 9 }}>
        <Text tone="soft">What is average monthly sales in my store?</Text>
        <ChartWebView {...sampleColumns} style={styles.columns} />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  halves: { flexGrow: 1, flexDirection: 'row' },
  legend: { flex: 1, justifyContent: 'center', gap: space(2) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  swatch: { width: 12, height: 12, borderRadius: 3 },
  columns: { flexGrow: 1, minHeight: 320, marginHorizontal: -space(3) },
});
