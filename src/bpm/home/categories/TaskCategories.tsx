import { StackActions } from '@react-navigation/native';
import { post } from '@/core/backend/requests';
import { type PageOf, pageOf } from '@/core/backend/responses';
import { EnumTypes } from '@/core/constants/enums';
import { useReturn } from '@/core/focus/useReturn';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { type PageRequest, usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { categoryTarget, firstLevel, type TaskCategory, taskCategory } from './categories';

/** Pending tasks by department, store, user, region or workflow; each level is the same screen again. */
export function TaskCategories({ navigation, route }: ScreenProps<'BPMAllBPM'>) {
  const { flag, type = 0 } = route.params;
  const categories = usePagedList((request) => (flag === 'All Tasks' ? loadFirstLevel() : loadEntries(type, request)));
  useReturn(categories.renew);

  const open = (row: TaskCategory) => {
    const { navigateTo, params } = categoryTarget(row, type);
    navigation.dispatch(StackActions.push(navigateTo, params));
  };

  return (
    <PlainListScreen
      title={flag}
      list={categories}
      renderRow={(row) => (
        <RecordRow
          icon="list-outline"
          title={row.name}
          lines={[row.task_count === undefined ? 'Pending Tasks : ' : ['Pending Tasks :', row.task_count]]}
          badge={row.itemCount ? { text: String(row.itemCount), tone: 'danger' } : undefined}
          onPress={() => open(row)}
        />
      )}
    />
  );
}

const loadFirstLevel = async (): Promise<PageOf<TaskCategory>> => ({ rows: [...firstLevel], total: firstLevel.length });

const loadEntries = (type: number, { page, size }: PageRequest) =>
  post(
    'bring_bpm_category_divisons',
    {
      start_date: '',
      end_date: '',
      request_for: type,
      page_number: page,
      page_limit: size,
      StatusId: EnumTypes.TASK_STATUS.Pending,
    },
    pageOf(taskCategory, 'data'),
  );
