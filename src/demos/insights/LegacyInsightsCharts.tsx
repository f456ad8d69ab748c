import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KpiGauge, loadKpiCards } from '@/bpm/home/public';
import { barChart, loadCharts } from '@/bpm/insights/public';
import { failure, success } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import { ChartCard } from '@/core/charts/ChartCard';
import type { Chart } from '@/core/charts/chartTree';
import { FilterButton } from '@/core/filters/FilterButton';
import { last30Days } from '@/core/filters/listFilters';
import { Carousel, CentredSlide } from '@/core/pagers/Carousel';
import { space } from '@/core/theme';

/** Fixed: applying a filter reloads the charts, but doesn't narrow them. */
const chartBody = {
  start_date: '2020-12-17T18:30:00.000Z',
  end_date: '2021-01-15T18:30:00.000Z',
  department_ids: '',
  region_ids: '',
  user_group_ids: '',
  store_group_ids: '',
  storetypes_ids: '',
  state_ids: '',
  tasks_ids: '',
  task_status_id: '0',
  user_ids: '',
  store_ids: '',
  tab_name: '',
  dasboard_name: '',
  group_name: '',
};

const chartSlides = [0, 1, 2];

/** The KPI gauge and the three charts of the charts service, as slides. */
export function LegacyInsightsCharts() {
  const [filter, setFilter] = useState<object>(() => ({ ...last30Days(), SecondaryPartnerId: 0, ToFacilityId: 0 }));
  const [token, setToken] = useState('');
  const [charts, setCharts] = useState<readonly Chart[]>([]);

  const request = useRequest(async () => {
    const loaded = await loadCharts(chartBody, setToken);
    // Charts that a failed load didn't reach stay as they were.
    setCharts((before) => [...loaded.charts.map(barChart), ...before.slice(loaded.charts.length)]);
    return loaded.message ? failure('refused', loaded.message) : success(undefined);
  });
  // Follows every load of the charts, whatever its outcome.
  const kpis = useRequest(loadKpiCards, undefined, { enabled: !request.isLoading });

  function applyFilter(applied: object) {
    setFilter(applied);
    request.reload();
  }

  return (
    <View>
      <View style={styles.filter}>
        <FilterButton screen="BPMInsightsFilter" params={{ lombaToken: token }} filter={filter} onApply={applyFilter} />
      </View>
      <Carousel arrows>
        <CentredSlide>
          <KpiGauge cards={kpis.data?.data ?? []} />
        </CentredSlide>
        {chartSlides.map((slide) => (
          <ChartCard key={slide} {...request} data={charts[slide]} message={charts[slide] ? '' : request.message} />
        ))}
      </Carousel>
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { alignItems: 'center', marginTop: -space(2) },
});
