import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ChartWebView } from '@/core/charts/ChartWebView';
import type { ChartTree } from '@/core/charts/charts';
import { radius, space } from '@/core/theme';
import { amountText } from '@/core/values/numbers';
import { Card } from '@/core/widgets/Card';
import { SwipePager } from '@/core/widgets/SwipePager';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { KpiCard } from './homeSummary';

/** Two swiped pages: the KPI cards inside a gauge, and a sample chart. */
export function KpiPages({ cards }: { cards: readonly KpiCard[] }) {
  const card = { minHeight: Math.max(useWindowDimensions().height / 2, 320) };
  return (
    <SwipePager pageStyle={styles.page}>
      <Card style={[styles.gaugeCard, card]}>
        <KpiGauge cards={cards} />
      </Card>
      <Card style={card}>
        <ChartWebView config={sampleChart} options={sampleOptions} style={styles.chart} />
      </Card>
    </SwipePager>
  );
}

/** The KPI cards, swiped inside a gauge whose fill is fixed. */
export function KpiGauge({ cards, onPressCaption }: { cards: readonly KpiCard[]; onPressCaption?: () => void }) {
  const caption = <Text strong>Complete more tasks & earn more!</Text>;
  return (
    <>
      <ArcGauge value={45} target={100} size={240}>
        <SwipePager width={150}>
          {cards.map((card) => (
            <Kpi key={card.Measurement_title} card={card} />
          ))}
        </SwipePager>
      </ArcGauge>
      {onPressCaption ? (
        <Touchable onPress={onPressCaption} hitSlop={space(3)}>
          {caption}
        </Touchable>
      ) : (
        caption
      )}
    </>
  );
}

const Kpi = ({ card }: { card: KpiCard }) => (
  <View style={styles.kpi}>
    <Text variant="figure" numberOfLines={1} adjustsFontSizeToFit>
      {amountText(card.measurement_value, '₹')}
    </Text>
    <Text variant="caption" tone="soft" numberOfLines={1}>
      {card.Measurement_title}
    </Text>
    <Text style={styles.kpiSubvalue} numberOfLines={1}>
      {amountText(card.measurement_subvalue, '₹')}
    </Text>
    <Text variant="caption" tone="soft" numberOfLines={1}>
      {card.measurement_subtitle}
    </Text>
  </View>
);

const sampleOptions: ChartTree = {
  global: { useUTC: false },
  credits: { enabled: false },
  lang: { decimalPoint: '.', thousandsSep: ',' },
};

const sampleChart: ChartTree = {
  chart: { type: 'column' },
  title: { text: 'Sales by region' },
  subtitle: { text: 'Sample figures' },
  credits: { enabled: false },
  xAxis: { categories: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] },
  yAxis: { min: 0, title: { text: 'Lakhs' } },
  series: [
    { name: 'South', data: [42, 47, 51, 55, 58, 61, 57, 63, 68, 84, 79, 88] },
    { name: 'West', data: [38, 36, 44, 49, 47, 52, 50, 55, 59, 71, 66, 74] },
    { name: 'North', data: [31, 35, 33, 41, 45, 43, 47, 46, 52, 69, 64, 61] },
    { name: 'East', data: [19, 22, 26, 25, 29, 31, 28, 33, 37, 48, 41, 45] },
  ],
};

const styles = StyleSheet.create({
  page: { padding: space(4) },
  gaugeCard: { alignItems: 'center', justifyContent: 'center' },
  kpi: { alignItems: 'center' },
  kpiSubvalue: { marginTop: space(2) },
  chart: { flex: 1, borderRadius: radius.card },
});
