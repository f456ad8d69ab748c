import { StyleSheet, View } from 'react-native';
import { KpiGauge } from '@/bpm/home/public';
import { FixedColumnChart, type FixedColumns } from '@/core/charts/FixedColumnChart';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import { go, openByName } from '@/core/navigation/navigation';
import { Carousel, CentredSlide } from '@/core/pagers/Carousel';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { ButtonRow } from '@/core/widgets/ButtonRow';
import { Card } from '@/core/widgets/Card';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { DetailedInsightsButton } from './DetailedInsightsButton';
import { InventorySummary } from './InventoryBox';

const inventory = ['683 Products | 20,774 Units', '560 Low Stock Products | 200 Zero Stock Products'];

const worth = [
  {
    Measurement_title: 'so far this week',
    measurement_value: 1417,
    measurement_subtitle: 'last week',
    measurement_subvalue: 9097,
  },
];

const rainfall: FixedColumns = {
  title: 'Monthly Average Rainfall',
  subtitle: 'Source: climate.example',
  categories: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  axisTitle: 'Rainfall (mm)',
  unit: 'mm',
  separators: { decimalPoint: '.', thousandsSep: ',' },
  series: [
    { name: 'Tokyo', data: [49.9, 71.5, 106.4, 129.2, 144, 176, 135.6, 148.5, 216.4, 194.1, 95.6, 54.4] },
    { name: 'New York', data: [83.6, 78.8, 98.5, 93.4, 106, 84.5, 105, 104.3, 91.2, 83.5, 106.6, 92.3] },
    { name: 'London', data: [48.9, 38.8, 39.3, 41.4, 47, 48.3, 59, 59.6, 52.4, 65.2, 59.3, 51.2] },
    { name: 'Berlin', data: [42.4, 33.2, 34.5, 39.7, 52.6, 75.5, 57.4, 60.4, 47.6, 39.1, 46.8, 51.1] },
  ],
};

/** An overview with fixed figures. The screens that it opens with `openByName` don't exist yet. */
export function NewInsights() {
  return (
    <Screen title="Insights" scroll>
      <HeaderBand>
        <InventorySummary title="AVAILABLE INVENTORY" lines={inventory} />
      </HeaderBand>
      <Text role="heading" variant="title" strong center>
        {' INVENTORY OF WORTH'}
      </Text>
      <Carousel>
        <CentredSlide>
          <KpiGauge cards={worth} onPressCaption={() => openByName('DeliveryStatus')} />
        </CentredSlide>
        <FixedColumnChart {...rainfall} />
      </Carousel>
      <Card title="Rider Compliments">
        <View style={styles.pair}>
          <Compliment icon="ribbon" caption={'Excellent\nService'} />
          <Compliment icon="map" caption={'Expert\nNavigation'} onPress={() => go('DriverEarning')} />
        </View>
      </Card>
      <ButtonRow>
        <Button
          compact
          title="In Transit"
          icon="truck-outline"
          family="MaterialCommunityIcons"
          onPress={() => go('IAQuestionChart')}
        />
        <Button compact title="Live Promotions" icon="pricetag-outline" onPress={() => openByName('AddTicket')} />
      </ButtonRow>
      <DetailedInsightsButton />
      <Button title="Inventory Analytics" onPress={() => openByName('InventoryAnalytics')} />
    </Screen>
  );
}

const complimentCount = 6;

const Compliment = ({ icon, caption, onPress }: { icon: string; caption: string; onPress?: () => void }) => (
  <Touchable aria-label={`${caption}, ${complimentCount}`} onPress={onPress} style={[styles.half, styles.compliment]}>
    <View style={styles.medal}>
      <View style={styles.emblem}>
        <Icon name={icon} size={44} color={colors.brand} />
        <CountBadge count={complimentCount} />
      </View>
    </View>
    <Text tone="soft" center>
      {caption}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space(3) },
  half: { flex: 1 },
  compliment: { alignItems: 'center', gap: space(2) },
  medal: { padding: space(3), borderRadius: space(12), backgroundColor: colors.brandSoft },
  emblem: { padding: space(2) },
});
