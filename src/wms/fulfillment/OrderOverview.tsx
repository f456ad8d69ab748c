import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ComparedPeriod,
  comparedPeriods,
  InsightCard,
  InsightsHeading,
  loadInsights,
  type PeriodCodes,
} from '@/bpm/home/public';
import { useRequest } from '@/core/backend/useRequest';
import { PeriodSheet } from '@/core/forms/PeriodSheet';
import { space } from '@/core/theme';
import { periodDates } from '@/core/values/periods';
import { useToday } from '@/core/values/useToday';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Segments } from '@/core/widgets/Segments';
import { OrderTiles } from './OrderTiles';
import { orderViews } from './orderViews';

const [, , thisMonth] = comparedPeriods;

const periods: readonly ComparedPeriod[] = [
  ...comparedPeriods,
  { name: 'Last Month', code: '', previousCode: '', previousLabel: '' },
  { name: 'This Quarter', code: 'QTD', previousCode: 'LQTD', previousLabel: '' },
];

const viewIds = ['purchase', 'returns', 'payments'] as const;
const viewOptions = viewIds.map((id) => ({ id, name: orderViews[id].name }));

interface OrderOverviewProps {
  /** The periods that the insights compare, whichever is chosen. */
  insightCodes?: PeriodCodes;
}

/** Customers' purchase orders, returns and payments by status, and the insights of the same period. */
export function OrderOverview({ insightCodes }: OrderOverviewProps) {
  const [viewId, setViewId] = useState<keyof typeof orderViews>('purchase');
  const [period, setPeriod] = useState<ComparedPeriod>(thisMonth);
  const dates = periodDates(period.name, useToday());
  const insights = useRequest(loadInsights, insightCodes ?? period, {
    enabled: viewId === 'purchase',
    reloadOn: ['return', 'change'],
  });
  // The other views can't load them again.
  const failure = viewId === 'purchase' ? insights.message : '';

  function choosePeriod(chosen: ComparedPeriod) {
    setPeriod(chosen);
    insights.reload();
  }

  return (
    <>
      <View style={styles.controls}>
        <View style={styles.views}>
          <Segments options={viewOptions} value={viewId} onChange={setViewId} />
        </View>
        <PeriodSheet periods={periods} value={period} onChange={choosePeriod} />
      </View>
      <OrderTiles view={orderViews[viewId]} dates={dates} />
      {insights.data?.length || failure ? (
        <View style={styles.heading}>
          <InsightsHeading />
        </View>
      ) : null}
      <RetryBanner message={failure} onRetry={insights.reload} />
      {insights.data?.map((insight) => (
        <InsightCard
          key={`${insight.type} ${insight.heading}`}
          insight={insight}
          period={{ ...period, ...dates }}
          showPicture
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space(3) },
  views: { flexGrow: 1 },
  heading: { marginTop: space(2) },
});
