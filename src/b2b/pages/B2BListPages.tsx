import { StyleSheet, View } from 'react-native';
import { statusChoice, TaskRow } from '@/bpm/tasks/public';
import { useRequest } from '@/core/backend/useRequest';
import { QOVStringConsts } from '@/core/constants/enums';
import { statusOf, upToDate, withChoice } from '@/core/filters/filters';
import { ListScreen } from '@/core/lists/ListScreen';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { loadStatuses } from '@/core/statuses/statuses';
import { space } from '@/core/theme';
import { loadTasks, openingTaskFilter, statusTabs } from './tasks';

/** Store tasks by status. A search returns to the opening period and status. */
export function B2BListPages({ route: { params = {} } }: ScreenProps<'B2BListPages'>) {
  const { flag, isMainUser = true } = params;
  const opening = () => openingTaskFilter(params);
  const statuses = useRequest(loadStatuses, QOVStringConsts.task, { reloadOn: ['return'] });
  const tasks = useFilteredList(
    { screen: 'BPMTaskListFilter', opening, upToDate, afterSearch: opening },
    (request, filter) => {
      if (statuses.message) statuses.reload();
      return loadTasks(params, request, filter);
    },
  );

  return (
    <ListScreen
      title="Tasks"
      list={tasks}
      search={{ on: 'submit' }}
      tabs={
        statuses.data && {
          options: statusTabs(statuses.data),
          value: statusOf(tasks.filter),
          onChange: (id) => tasks.applyFilter(withChoice(tasks.filter, 'Status', statusChoice(id))),
        }
      }
      renderRow={(task) =>
        flag ? (
          <TaskRow
            task={task}
            view={isMainUser ? 'own' : 'team'}
            showPicture
            showStoreCode={false}
            showReviews={!isMainUser}
          />
        ) : (
          <View style={styles.emptyRow} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ emptyRow: { height: space(1) } });
