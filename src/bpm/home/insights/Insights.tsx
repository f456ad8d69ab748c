import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { usePullToRefresh } from '@/core/backend/usePullToRefresh';
import { type RequestState, useRequest } from '@/core/backend/useRequest';
import { PeriodSheet } from '@/core/forms/PeriodSheet';
import { Screen } from '@/core/frame/Screen';
import { space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import { useToday } from '@/core/values/useToday';
import { Message } from '@/core/widgets/Message';
import { type ComparedPeriod, comparedPeriods } from '../periods';
import { AlertPlaceholder, AlertSummary } from './AlertSummary';
import { Heading, InsightsHeading } from './Heading';
import { InsightCard } from './InsightCard';
import { type DatedPeriod, type InsightsSummaryRow, loadAlerts, loadInsights, salesFirst } from './insightData';

const [, thisWeek] = comparedPeriods;

/** The company's alerts, and the figures of a period compared with the previous one. */
export function Insights() {
  const [chosen, setChosen] = useState<ComparedPeriod>(thisWeek);
  const today = useToday();
  const period = { ...chosen, ...periodDates(chosen.name, today) };
  const alerts = useRequest(loadAlerts, undefined, { reloadOn: ['return', 'wake'] });
  const insights = useRequest(loadInsights, period, { reloadOn: ['return', 'wake'] });
  const reload = () => {
    alerts.reload();
    insights.reload();
  };
  const pull = usePullToRefresh({ isLoading: insights.isLoading, reload });

  return (
    <Screen title="Insights">
      <ScrollView contentContainerStyle={styles.page} refreshControl={<RefreshControl {...pull} />}>
        <View style={styles.top}>
          <Heading title="Summary" caption={rangeText(period)} />
          <PeriodSheet periods={comparedPeriods} value={chosen} onChange={setChosen} />
        </View>
        {alerts.data ? <AlertSummary alerts={alerts.data} /> : null}
        {!alerts.data && alerts.isLoading ? <AlertPlaceholder /> : null}
        <InsightCards {...insights} reload={reload} period={period} />
      </ScrollView>
    </Screen>
  );
}

const rangeText = ({ fromDate, toDate }: PeriodDates) =>
  [fromDate, toDate].map((day) => formatDateTimeF('date', day, 'DD MMM')).join(' - ');

function InsightCards({ data, message, reload, period }: RequestState<InsightsSummaryRow[]> & { period: DatedPeriod }) {
  if (message || !data) return <LoadingOrError message={message} onRetry={reload} />;
  if (data.length === 0) return <Message text="No data found !!" hint="Choose another period" />;
  return (
    <>
      <InsightsHeading />
      {salesFirst(data).map((insight) => (
        <InsightCard key={`${insight.type} ${insight.heading}`} insight={insight} period={period} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space(3), padding: space(4) },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2) },
});
