import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { type RequestState, useRequest } from '@/core/backend/useRequest';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ChartWebView } from '@/core/charts/ChartWebView';
import type { ChartTree } from '@/core/charts/charts';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { MainHomeHeader, type MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { openByName } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { useModuleVariables } from '@/core/session/variables';
import { colors, radius, space } from '@/core/theme';
import { getGreetingTimeF } from '@/core/values/dates';
import { amountText } from '@/core/values/numbers';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { demoScreens } from '@/demos/screens';
import { tell } from '@/platform/feedback';
import {
  type BpmHomeSummary,
  type KpiCard,
  listOfBox,
  loadHomeSummary,
  loadKpiCards,
  performanceText,
} from './homeSummary';
import { StatusTiles } from './StatusTiles';

type DashboardProps = Pick<MainHomeHeaderProps, 'navigation'>;

/** The month's performance with what the user earns by it. */
export const InventoryDashboard = ({ navigation }: DashboardProps) => (
  <SummaryDashboard navigation={navigation} panel={Earnings} />
);

/** The month's performance with the user's tasks, tickets and visits by status. */
export const BoxDashboard = ({ navigation }: DashboardProps) => (
  <SummaryDashboard navigation={navigation} panel={StatusBoxes} />
);

type Summary = RequestState<BpmHomeSummary>;

function SummaryDashboard({ navigation, panel: Panel }: DashboardProps & { panel: ComponentType<Summary> }) {
  const summary = useRequest(loadHomeSummary, undefined, { reloadOn: ['change'] });
  const hasSummary = summary.data !== undefined;
  const kpis = useRequest(loadKpiCards, undefined, { enabled: hasSummary || !summary.isLoading });

  // Once, not after each reload.
  const showPerformance = useEffectEvent(
    () => summary.data && tell('My Performance MTD', performanceText(summary.data)),
  );
  useEffect(() => {
    if (hasSummary) showPerformance();
  }, [hasSummary]);

  return (
    <View style={styles.screen}>
      <MainHomeHeader navigation={navigation} notificationCount={summary.data?.notifications_count} />
      <View style={{ paddingTop: useTopBarHeight(), backgroundColor: colors.brand }}>
        <Greeting />
      </View>
      <ScrollView>
        <Panel {...summary} />
        <Pages cards={kpis.data?.data ?? []} />
      </ScrollView>
    </View>
  );
}

function Greeting() {
  const userName = useUser().UserName;
  const moduleName = useModuleVariables(({ selectedModuleObject }) => selectedModuleObject.label);
  return (
    <View style={styles.greeting}>
      <Text variant="figure" tone="onBrand" numberOfLines={2} adjustsFontSizeToFit>
        {`${getGreetingTimeF()},${userName}`}
      </Text>
      <Text tone="onBrandSoft">{moduleName}</Text>
    </View>
  );
}

function Earnings() {
  const DriverEarning = demoScreens.DriverEarning();
  return (
    <View style={{ height: useWindowDimensions().height * 0.75 }}>
      <DriverEarning />
    </View>
  );
}

const boxIconFamilies = [
  'FontAwesome',
  'AntDesign',
  'MaterialCommunityIcons',
  'FontAwesome5',
  'Fontisto',
  'MaterialIcons',
  'Ionicons',
  'Feather',
];

function StatusBoxes({ data: summary, message, reload }: Summary) {
  if (!summary) return <LoadingOrError message={message} onRetry={reload} />;
  const tiles = summary.data.map((box) => ({
    id: box.guid_id,
    name: box.name,
    count: box.count,
    icon: boxIconFamilies.includes(box.icon_family) ? { family: box.icon_family, name: box.icon_name } : undefined,
    onPress: () => openByName(...listOfBox(box)),
  }));
  return (
    <View style={styles.boxes}>
      <StatusTiles tiles={tiles} />
    </View>
  );
}

function Pages({ cards }: { cards: readonly KpiCard[] }) {
  const { width, height } = useWindowDimensions();
  const page = { width: width - space(8), minHeight: Math.max(height / 2, 320) };
  return (
    <ScrollView tabIndex={0} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
      <View style={{ width, padding: space(4) }}>
        <Card style={[styles.gaugeCard, page]}>
          <ArcGauge value={45} target={100} size={240}>
            <ScrollView
              horizontal
              pagingEnabled
              nestedScrollEnabled
              tabIndex={0}
              showsHorizontalScrollIndicator={false}
              style={styles.kpis}
            >
              {cards.map((card) => (
                <Kpi key={card.Measurement_title} card={card} />
              ))}
            </ScrollView>
          </ArcGauge>
          <Text strong>Complete more tasks & earn more!</Text>
        </Card>
      </View>
      <View style={{ width, padding: space(4) }}>
        <Card style={page}>
          <ChartWebView config={sampleChart} options={sampleOptions} style={styles.chart} />
        </Card>
      </View>
    </ScrollView>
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
  screen: { flex: 1, backgroundColor: colors.page },
  greeting: { gap: space(1), paddingHorizontal: space(4), paddingBottom: space(3) },
  boxes: { padding: space(4), paddingBottom: 0 },
  gaugeCard: { alignItems: 'center', justifyContent: 'center' },
  kpis: { flexGrow: 0, width: 150 },
  kpi: { width: 150, alignItems: 'center' },
  kpiSubvalue: { marginTop: space(2) },
  chart: { flex: 1, borderRadius: radius.card },
});
