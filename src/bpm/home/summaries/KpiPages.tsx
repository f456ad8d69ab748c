import { StyleSheet, View } from 'react-native';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { FixedColumnChart, type FixedColumns } from '@/core/charts/FixedColumnChart';
import { Carousel, CentredSlide } from '@/core/pagers/Carousel';
import { SwipePager } from '@/core/pagers/SwipePager';
import { space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { KpiCard } from './homeSummary';

/** Two swiped pages: the KPI cards inside a gauge, and a sample chart. */
export function KpiPages({ cards }: { cards: readonly KpiCard[] }) {
  return (
    <View style={styles.pages}>
      <Carousel>
        <CentredSlide>
          <KpiGauge cards={cards} />
        </CentredSlide>
        <FixedColumnChart {...sampleChart} />
      </Carousel>
    </View>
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
      {`₹ ${card.measurement_value}`}
    </Text>
    <Text variant="caption" tone="soft" numberOfLines={1}>
      {card.Measurement_title}
    </Text>
    <Text style={styles.kpiSubvalue} numberOfLines={1}>
      {`₹ ${card.measurement_subvalue}`}
    </Text>
    <Text variant="caption" tone="soft" numberOfLines={1}>
      {card.measurement_subtitle}
    </Text>
  </View>
);

const sampleChart: FixedColumns = {
  title: 'Sales by region',
  subtitle: 'Sample figures',
  categories: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  axisTitle: 'Lakhs',
  unit: 'L',
  separators: { decimalPoint: '.', thousandsSep: ',' },
  series: [
    { name: 'South', data: [42, 47, 51, 55, 58, 61, 57, 63, 68, 84, 79, 88] },
    { name: 'West', data: [38, 36, 44, 49, 47, 52, 50, 55, 59, 71, 66, 74] },
    { name: 'North', data: [31, 35, 33, 41, 45, 43, 47, 46, 52, 69, 64, 61] },
    { name: 'East', data: [19, 22, 26, 25, 29, 31, 28, 33, 37, 48, 41, 45] },
  ],
};

const styles = StyleSheet.create({
  pages: { paddingHorizontal: space(4), paddingVertical: space(3) },
  kpi: { alignItems: 'center' },
  kpiSubvalue: { marginTop: space(2) },
});
