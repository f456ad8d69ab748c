import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { POSTAPICALL_string, post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ChartWebView } from '@/core/charts/ChartWebView';
import type { ChartTree } from '@/core/charts/charts';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { MainHomeHeader, type MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { logError } from '@/core/log';
import { openByName } from '@/core/navigation/navigation';
import { useSession } from '@/core/session/session';
import { useModuleVariables } from '@/core/session/variables';
import { colors, FontSize, PredefinedColors, radius, space } from '@/core/theme';
import { getGreetingTimeF } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { demoScreens } from '@/demos/screens';
import { tell } from '@/platform/feedback';
import { amountText } from '../sales/sales';
import { type BpmHomeSummary, listOfBox, performanceText, type StatusBoxRow } from './homeSummary';

type DashboardProps = Pick<MainHomeHeaderProps, 'navigation'>;

/** The month's performance with what the user earns by it. */
export const InventoryDashboard = ({ navigation }: DashboardProps) => (
  <SummaryDashboard navigation={navigation} panel={Earnings} />
);

/** The month's performance with the user's tasks, tickets and visits by status. */
export const BoxDashboard = ({ navigation }: DashboardProps) => (
  <SummaryDashboard navigation={navigation} panel={StatusBoxes} />
);

type Panel = (props: { boxes: readonly StatusBoxRow[] }) => React.ReactElement;

function SummaryDashboard({ navigation, panel: PanelShown }: DashboardProps & { panel: Panel }) {
  const [summary, setSummary] = useState<BpmHomeSummary>();
  const [cards, setCards] = useState<readonly KpiCard[]>([]);

  useEffect(() => {
    async function load() {
      const result = await post<BpmHomeSummary>('bring_mobile_bpm_home', { row_id: 0 });
      if (isSuccess(result)) {
        if (!Array.isArray(result.Response.data)) throw new Error('The home summary has no data');
        setSummary(result.Response);
        tell('My Performance MTD', performanceText(result.Response));
      }
      // The second answer counts on the first request having been made.
      await askKpis(1);
      const kpis = await askKpis(3);
      if (isSuccess(kpis)) setCards(kpis.Response.data ?? []);
    }
    load().catch((error) => logError(error, 'SummaryDashboard'));
  }, []);

  return (
    <View style={styles.screen}>
      <MainHomeHeader navigation={navigation} notificationCount={summary?.notifications_count} />
      <View style={{ paddingTop: useTopBarHeight(), backgroundColor: colors.brand }}>
        <Greeting />
      </View>
      <ScrollView>
        <PanelShown boxes={summary?.data ?? []} />
        <Pages cards={cards} />
      </ScrollView>
    </View>
  );
}

type KpiCard = {
  Measurement_title: string;
  measurement_value: number;
  measurement_subvalue: number;
  measurement_subtitle: string;
};

const askKpis = (page: number) =>
  POSTAPICALL_string<{ data?: KpiCard[] }>(
    'bring_mobile_visual_data_Info',
    JSON.stringify({ mobile_page_type: page, mobile_kpi_type: 1 }),
  );

function Greeting() {
  const userName = useSession(({ UserData }) => UserData?.UserName ?? '');
  const moduleName = useModuleVariables(({ selectedModuleObject }) => selectedModuleObject.label);
  return (
    <View style={styles.greeting}>
      <Text style={styles.hello} numberOfLines={2} adjustsFontSizeToFit>
        {`${getGreetingTimeF()},${userName}`}
      </Text>
      <Text style={styles.module}>{moduleName}</Text>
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

const StatusBoxes: Panel = ({ boxes }) => (
  <View style={styles.boxes}>
    {boxes.map((box, place) => (
      <StatusBox key={box.guid_id} box={box} isOdd={place % 2 === 1} />
    ))}
  </View>
);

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

function StatusBox({ box, isOdd }: { box: StatusBoxRow; isOdd: boolean }) {
  const height = Math.max(useWindowDimensions().height / 7.5, 88);
  const { icon_family: family, icon_name: icon } = box;
  return (
    <Pressable
      role="button"
      aria-label={`${box.name}, ${box.count}`}
      onPress={() => openByName(...listOfBox(box))}
      style={({ pressed }) => [styles.box, { height }, isOdd && styles.oddBox, pressed && styles.pressed]}
    >
      <View style={styles.boxTop}>
        {boxIconFamilies.includes(family) ? (
          <Icon
            family={family}
            name={icon}
            size={family === 'MaterialCommunityIcons' ? 35 : 30}
            color="rgba(255,255,255,0.8)"
          />
        ) : null}
        <Text style={styles.boxCount} numberOfLines={1} adjustsFontSizeToFit>
          {box.count}
        </Text>
      </View>
      <Text style={styles.boxName} numberOfLines={2}>
        {box.name}
      </Text>
    </Pressable>
  );
}

function Pages({ cards }: { cards: readonly KpiCard[] }) {
  const { width, height } = useWindowDimensions();
  const page = { width: width - space(8), minHeight: Math.max(height / 2, 320) };
  return (
    <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
      <View style={{ width, padding: space(4) }}>
        <Card style={[styles.gaugeCard, page]}>
          <ArcGauge value={45} target={100} color="#00b8d1" size={240}>
            <ScrollView
              horizontal
              pagingEnabled
              nestedScrollEnabled
              showsHorizontalScrollIndicator={false}
              style={styles.kpis}
            >
              {cards.map((card) => (
                <Kpi key={card.Measurement_title} card={card} />
              ))}
            </ScrollView>
          </ArcGauge>
          <Text style={styles.more}>Complete more tasks & earn more!</Text>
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
    <Text style={styles.kpiValue} numberOfLines={1} adjustsFontSizeToFit>
      {amountText(card.measurement_value, '₹')}
    </Text>
    <Text style={styles.kpiTitle} numberOfLines={1}>
      {card.Measurement_title}
    </Text>
    <Text style={styles.kpiSubvalue} numberOfLines={1}>
      {amountText(card.measurement_subvalue, '₹')}
    </Text>
    <Text style={styles.kpiTitle} numberOfLines={1}>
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
  greeting: { gap: space(1), paddingHorizontal: 15, paddingBottom: space(3) },
  hello: { color: colors.onBrand, fontSize: 25 },
  module: { color: colors.onBrand, fontSize: FontSize.m },
  boxes: { flexDirection: 'row', flexWrap: 'wrap' },
  box: { width: '25%', marginBottom: 1, backgroundColor: colors.brand },
  oddBox: { backgroundColor: PredefinedColors.box2BrandPrimary },
  pressed: { opacity: 0.7 },
  boxTop: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space(1), paddingHorizontal: 10 },
  boxCount: { flex: 1, color: 'rgba(255,255,255,0.9)', fontSize: FontSize.xl, textAlign: 'center' },
  boxName: { padding: 10, paddingTop: 0, color: 'rgba(255,255,255,0.9)', fontSize: FontSize.s },
  gaugeCard: { alignItems: 'center', justifyContent: 'center' },
  kpis: { flexGrow: 0, width: 150 },
  kpi: { width: 150, alignItems: 'center' },
  kpiValue: { color: colors.text, fontSize: 22, fontWeight: 'bold' },
  kpiSubvalue: { marginTop: space(2), color: colors.text, fontSize: FontSize.m },
  kpiTitle: { color: colors.textSoft, fontSize: FontSize.s },
  more: { color: colors.text, fontSize: FontSize.m, fontWeight: '600' },
  chart: { flex: 1, borderRadius: radius.card },
});
