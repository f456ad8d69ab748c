import { failure } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import type { ChartSource } from './chartSources';
import { buildInsightsRequestF, type InsightsRequest, loadBlocks, loadChart, loadUserGroups } from './requests';
import { chartGroupOf, type Selection } from './selection';
import type { InsightVariant } from './variants';

/** The blocks, user groups and charts of a selection. They load side by side, and each fails on its own. */
export function useInsights({ fields, blocksOperation, tabs }: InsightVariant, selection: Selection) {
  const { filter, filterChanges, groupTaps, groupsRequestedAt } = selection;
  const body = { ...buildInsightsRequestF(filter), ...fields };
  const groupSource = tabs.find((tab) => tab?.groupChart)?.groupChart;

  const blocks = useRequest(() => loadBlocks(blocksOperation, body), filterChanges);
  const firstChart = useChart(tabs[0].chart, body, [filterChanges]);
  const secondChart = useChart(tabs[1]?.chart, body, [filterChanges]);

  const groups = useRequest(loadUserGroups, groupsRequestedAt, { enabled: groupSource !== undefined });
  const groupId = groups.isLoading ? undefined : chartGroupOf(selection, groups.data ?? []);
  const groupChart = useChart(groupId === undefined ? undefined : groupSource, { ...body, los_filter_id: groupId }, [
    filterChanges,
    groupTaps,
  ]);

  return {
    blocks,
    /** By tab. */
    charts: [firstChart, secondChart],
    groups: groups.data ?? [],
    groupId,
    // Until there is a group, its chart waits and fails with the list of groups.
    groupChart: groupId === undefined ? { ...groups, data: undefined } : groupChart,
  };
}

/** Loads nothing without a source, and loads again when one of the counters changes. */
export function useChart(
  source: ChartSource | undefined,
  body: Partial<InsightsRequest>,
  counters: number[],
  reloadOn?: ['return'],
) {
  const load = async () => (source ? loadChart(source, body) : failure('refused'));
  return useRequest(load, [source?.operation, body, counters], { enabled: source !== undefined, reloadOn });
}
