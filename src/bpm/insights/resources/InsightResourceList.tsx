import { useReturn } from '@/core/focus/useReturn';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import { openByName, type ScreenProps } from '@/core/navigation/navigation';
import { loadResources } from './resources';

/** The processes, stores, users or regions of an insight category, each leading to the charts. */
export function InsightResourceList({ route }: ScreenProps<'BPMInsightsResourceList'>) {
  const category = route.params?.params?.dataRow;
  const resources = usePagedList(() => loadResources(category?.type ?? 0));
  useReturn(resources.renew);
  const chartsScreen = route.params?.root === 'Performance Insights' ? 'EarningCharts' : 'IAQuestionChart';

  return (
    <PlainListScreen
      title={category?.name ?? 'Category'}
      list={resources}
      renderRow={(row) => (
        <RecordRow
          picture={row.image_url}
          icon="bar-chart-outline"
          title={row.name}
          lines={[['Pending :', row.Description]]}
          onPress={() => openByName(chartsScreen, { params: {} })}
        />
      )}
    />
  );
}
