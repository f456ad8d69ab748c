import { useEffect, useEffectEvent, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { EnumTypes } from '@/core/constants/enums';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { MainHomeHeader } from '@/core/homes/MainHomeHeader';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useFocus } from '@/core/navigation/useFocus';
import { useOpening } from '@/core/navigation/useOpening';
import { currentUser, useSession } from '@/core/session/session';
import type { UserData } from '@/core/session/user';
import { colors, FontSize, space } from '@/core/theme';
import { Segments } from '@/core/widgets/Segments';
import { type HomePeriod, homePeriods } from '../periods';
import { SalesPerformance } from '../sales/SalesPerformance';
import { useSales } from '../sales/sales';
import { type BrandDashboardRecord, isPermitted, loadBrandDashboard } from './brandDashboard';
import { CounterBands, useCounters } from './CounterBands';
import { type DashboardView, permittedCounters, viewsOf } from './counters';
import { MessageCard } from './MessageCard';
import { PeriodSheet } from './PeriodSheet';
import { Poster } from './Poster';

const { Dashboard_Sales } = EnumTypes.MobileModuleType;

/** How the store stands, and what waits for the user. */
export function Dashboard({ navigation }: ScreenProps<'BPMHome'>) {
  const [period, setPeriod] = useState<HomePeriod>(homePeriods[0]);
  const [view, setView] = useState<DashboardView>('Summary');
  const brand = useRequest(loadBrandDashboard, { keptAs: 'brand' });
  const counts = useCounters();
  const sales = useSales();

  const look = () => brand.load(currentUser().UserId);
  useFocus(look, { wakes: true });

  const [isPulled, setPulled] = useState(false);
  const pull = async () => {
    setPulled(true);
    await look();
    setPulled(false);
  };

  useOpening(() => {
    brand.recall(currentUser().UserId);
    counts.recall(period);
    sales.recall(period);
  });

  const record = brand.answer;
  // What the user may see now decides what is asked for: the figures wait for each new answer.
  const granted = brand.isRecalled ? undefined : record;
  const loadFigures = useEffectEvent((apps: BrandDashboardRecord['apps'], shown: HomePeriod) => {
    counts.load(permittedCounters(apps), shown);
    if (isPermitted(apps, Dashboard_Sales)) sales.load(shown);
  });
  useEffect(() => {
    if (granted) loadFigures(granted.apps, period);
  }, [granted, period]);

  // Until then the permissions of the last session lay out the screen.
  const known = useSession(({ UserData }) => UserData?.Permissions);
  const apps = record?.apps ?? (brand.message ? [] : known);
  const messages = record?.messages ?? [];

  return (
    <View style={styles.screen}>
      <MainHomeHeader
        navigation={navigation}
        notificationCount={record?.notifications_count}
        logoUrl={record?.logo_url}
        showTasks
      />
      <View style={[styles.top, { paddingTop: useTopBarHeight() }]}>
        <Greeting />
        <View style={styles.choices}>
          <Views value={view} onChange={setView} />
          <PeriodSheet onBrand periods={homePeriods} value={period} onChange={setPeriod} />
        </View>
      </View>
      <CounterBands names={permittedCounters(apps)} counts={counts} view={view} period={period} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} />}
      >
        {isPermitted(apps, Dashboard_Sales) ? <SalesPerformance sales={sales} period={period} /> : null}
        {record ? <Poster type={record.poster_type} url={record.poster_url} /> : null}
        {messages.length > 0 ? (
          <Text role="heading" style={styles.heading}>
            Trending Posts
          </Text>
        ) : null}
        {messages.map((message) => (
          <MessageCard key={message.row_id} message={message} />
        ))}
        {!record && brand.message ? (
          <LoadingOrError message="The dashboard can't be loaded right now." onRetry={look} />
        ) : null}
      </ScrollView>
    </View>
  );
}

/** Who works at head office has no store. */
const placeOf = ({ Designation, StoreName, StoreCode }: UserData) =>
  [Designation, StoreName && `${StoreName}(${StoreCode})`].filter(Boolean).join(' @ ');

function Greeting() {
  const user = useSession(({ UserData }) => UserData);
  return (
    <View>
      <Text style={styles.name} numberOfLines={2}>
        {user?.UserName}
      </Text>
      <Text style={styles.place} numberOfLines={2}>
        {user && placeOf(user)}
      </Text>
    </View>
  );
}

function Views({ value, onChange }: { value: DashboardView; onChange: (view: DashboardView) => void }) {
  const isManager = useSession(({ UserData }) => UserData?.IsManager ?? false);
  const options = viewsOf(isManager).map((view) => ({ id: view, name: view }));
  return <Segments onBrand options={options} value={value} onChange={onChange} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  top: { paddingHorizontal: space(4), backgroundColor: colors.brand },
  name: { color: colors.onBrand, fontSize: FontSize.xxl, fontWeight: '500' },
  place: { marginTop: 2, color: 'rgba(255,255,255,0.85)', fontSize: FontSize.s },
  choices: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: space(3),
  },
  content: { flexGrow: 1, gap: space(3), padding: space(4), paddingBottom: space(12) },
  heading: { marginTop: space(1), color: colors.text, fontSize: FontSize.l, fontWeight: '600' },
});
