import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ChartCard } from '@/core/charts/ChartCard';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import { useToday } from '@/core/values/useToday';
import { GrowthMetrics } from '../charts/GrowthMetrics';
import { useChart } from '../charts/useInsights';
import { SampleHighlights } from './SampleHighlights';
import { visitChartBody, visitCharts } from './visitCharts';

const tabs = ['Overview', 'Reports', 'Insights', 'More'];

const noChart = { data: undefined, isLoading: false, message: '', reload: () => {} };

/** The older insights screen: sample highlights and two charts, without a filter. */
export function VisitInsights({ route }: ScreenProps<'BPMInsightsChartsVisits'>) {
  const { pageTitle = 'Insights', root, ...period } = route.params ?? {};
  const sources = root && visitCharts[root];
  const body = visitChartBody(period, useToday());
  const [tab, setTab] = useState(0);
  const charts = [useChart(sources?.[0], body, [], ['return']), useChart(sources?.[1], body, [], ['return'])];

  return (
    <Screen title={pageTitle}>
      <ScrollView contentContainerStyle={styles.page}>
        <SampleHighlights />
        <GrowthMetrics tabs={tabs} current={tab} onChange={setTab}>
          {tabs.map((name, index) => (
            <ChartCard key={name} {...(charts[index] ?? noChart)} />
          ))}
        </GrowthMetrics>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: space(4) } });
