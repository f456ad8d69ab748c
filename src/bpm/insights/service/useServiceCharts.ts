import { useEffect, useState } from 'react';
import { success } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import type { ColumnChartPayload } from '@/core/charts/charts';
import type { ChartsServiceFilterData } from '../screens';
import { loadCharts } from './chartsService';
import { defaultFilter } from './serviceFilter';

/**
 * Outlives the screen, so that the next visit has charts to show while it loads. It may outlive a sign-out too: the
 * service's account and database are the same for every user and tenant.
 */
let cached: readonly ColumnChartPayload[] = [];

/** The service's charts, for the applied filter or the last 30 days. Those that a failed load didn't reach stay as they were. */
export function useServiceCharts(filter?: ChartsServiceFilterData) {
  const [token, setToken] = useState('');
  const [charts, setCharts] = useState(() => cached);
  const { data, isLoading, reload } = useRequest(
    (applied) => loadCharts(applied ?? defaultFilter(), setToken).then(success),
    filter,
    {
      reloadOn: ['return'],
    },
  );

  useEffect(() => {
    if (!data) return;
    cached = [...data.charts, ...cached.slice(data.charts.length)];
    setCharts(cached);
  }, [data]);

  return { token, charts, isLoading, message: isLoading ? '' : (data?.message ?? ''), reload };
}
