import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePullToRefresh } from '@/core/backend/usePullToRefresh';
import { type RequestState, useRequest } from '@/core/backend/useRequest';
import { PeriodSheet } from '@/core/forms/PeriodSheet';
import { Screen } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import { useUser } from '@/core/session/session';
import { space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import { useToday } from '@/core/values/useToday';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { type ComparedPeriod, comparedPeriods } from '../periods';
import { AlertPlaceholder, AlertSummary } from './AlertSummary';
import { loadAlerts, placeAlerts } from './alertData';
import { Heading, InsightsHeading } from './Heading';
import { InsightCard } from './InsightCard';
import { type DatedPeriod, type InsightsSummaryRow, loadInsights, loadStoreInsights, salesFirst } from './insightData';

const [, thisWeek] = comparedPeriods;

type Variant = 'store' | 'trade';

type VariantSettings = {
  /** Puts the company's own reports before the alerts. */
  showReports?: boolean;
  showCodes?: boolean;
  showPicture?: boolean;
  order?: typeof salesFirst;
  load: typeof loadInsights;
};

/** How the tab differs between the store's home and those of the trade modules. */
const variants: Record<Variant, VariantSettings> = {
  store: { showReports: true, order: salesFirst, load: loadStoreInsights },
  trade: { showCodes: true, showPicture: true, load: loadInsights },
};

/** The company's alerts, and the figures of a period compared with the previous one. */
export function Insights({ variant = 'store' }: { variant?: Variant }) {
  const { showReports, showCodes = false, load } = variants[variant];
  const company = useUser().CompanyCode;
  const [chosen, setChosen] = useState<ComparedPeriod>(thisWeek);
  const today = useToday();
  const period = { ...chosen, ...periodDates(chosen.name, today) };
  const alerts = useRequest(loadAlerts, undefined, { reloadOn: ['return', 'change'] });
  const insights = useRequest(load, period, { reloadOn: ['return', 'change'] });
  const reload = () => {
    alerts.reload();
    insights.reload();
  };
  const pull = usePullToRefresh({ isLoading: insights.isLoading, reload });
  const placed = alerts.data && placeAlerts(alerts.data, showReports ? company : '');
  const hasSummary = placed ? placed.boxes.length > 0 : alerts.isLoading;
  const lacksAlerts = alerts.message !== '' && insights.data !== undefined && insights.message === '';

  return (
    <Screen title="Insights" scroll pull={pull}>
      <View style={styles.top}>
        {hasSummary ? <Heading title="Summary" caption={rangeText(period)} /> : <InsightsHeading />}
        <PeriodSheet periods={comparedPeriods} value={chosen} onChange={setChosen} />
      </View>
      <RetryBanner message={lacksAlerts ? "The alerts can't be loaded right now." : ''} onRetry={alerts.reload} />
      {hasSummary && (placed ? <AlertSummary {...placed} showCodes={showCodes} /> : <AlertPlaceholder />)}
      <InsightCards {...insights} reload={reload} period={period} variant={variant} showHeading={hasSummary} />
    </Screen>
  );
}

const rangeText = ({ fromDate, toDate }: PeriodDates) =>
  [fromDate, toDate].map((day) => formatDateTimeF('date', day, 'DD MMM')).join(' - ');

type InsightCardsProps = RequestState<InsightsSummaryRow[]> & {
  period: DatedPeriod;
  variant: Variant;
  showHeading: boolean;
};

function InsightCards({ data, message, reload, period, variant, showHeading }: InsightCardsProps) {
  const { order, showPicture } = variants[variant];
  if (!data) return <LoadingOrError message={message} onRetry={reload} />;
  if (data.length === 0) return <Message text={noDataMessage} hint="Choose another period" />;
  return (
    <>
      {showHeading ? <InsightsHeading /> : null}
      <RetryBanner message={message} onRetry={reload} />
      {(order?.(data) ?? data).map((insight) => (
        <InsightCard
          key={`${insight.type} ${insight.heading}`}
          insight={insight}
          period={period}
          showPicture={showPicture}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2) },
});
