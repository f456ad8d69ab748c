import { StyleSheet } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { Screen } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import { RecordRow } from '@/core/lists/RecordRow';
import { openByName, type ScreenProps } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { FlashList } from '@/platform/ui/FlashList';
import { type InsightResourceRow, loadResources } from './resources';

/** The processes, stores, users or regions of an insight category, each leading to the charts. */
export function InsightResourceList({ route }: ScreenProps<'BPMInsightsResourceList'>) {
  const category = route.params?.params?.dataRow;
  const { data, message, reload } = useRequest(loadResources, category?.type ?? 0, { reloadOn: ['return'] });
  const chartsScreen = route.params?.root === 'Performance Insights' ? 'EarningCharts' : 'IAQuestionChart';

  const renderRow = ({ item }: { item: InsightResourceRow }) => (
    <RecordRow
      picture={item.image_url}
      icon="bar-chart-outline"
      title={item.name}
      lines={[['Pending :', item.Description]]}
      onPress={() => openByName(chartsScreen, { params: {} })}
    />
  );

  return (
    <Screen title={category?.name ?? 'Category'}>
      {data ? (
        <FlashList data={data} renderItem={renderRow} contentContainerStyle={styles.rows} />
      ) : message === noDataMessage ? (
        <Message text={message} />
      ) : (
        <LoadingOrError message={message} onRetry={reload} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ rows: { paddingVertical: space(2) } });
