import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type RequestState, useRequest } from '@/core/backend/useRequest';
import { GreetingBand } from '@/core/homes/GreetingBand';
import { MainHomeHeader, type MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { openByName } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { useModuleVariables } from '@/core/session/variables';
import { colors, space } from '@/core/theme';
import { getGreetingTimeF } from '@/core/values/dates';
import { useClock } from '@/core/values/useClock';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { tell } from '@/platform/feedback';
import { DriverEarning } from '../earnings/DriverEarning';
import { type BpmHomeSummary, listOfBox, loadHomeSummary, loadKpiCards, performanceText } from './homeSummary';
import { KpiPages } from './KpiPages';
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
      <Greeting />
      <ScrollView>
        <Panel {...summary} />
        <KpiPages cards={kpis.data?.data ?? []} />
      </ScrollView>
    </View>
  );
}

function Greeting() {
  const greeting = useClock(getGreetingTimeF);
  const userName = useUser().UserName;
  const moduleName = useModuleVariables(({ selectedModuleObject }) => selectedModuleObject.label);
  return <GreetingBand title={`${greeting},${userName}`} caption={moduleName} />;
}

function Earnings() {
  return <DriverEarning embedded />;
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
    onPress() {
      const list = listOfBox(box);
      if (list) openByName(list.navigateTo, list.params);
    },
  }));
  return (
    <View style={styles.boxes}>
      <RetryBanner message={message} onRetry={reload} />
      <StatusTiles tiles={tiles} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  boxes: { gap: space(3), padding: space(4), paddingBottom: 0 },
});
