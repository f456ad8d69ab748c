import { StackActions } from '@react-navigation/native';
import { type PageOf, rowsUnder } from '@/core/answers';
import { EnumTypes } from '@/core/enums';
import type { ScreenProps } from '@/core/navigation';
import { post } from '@/core/requests';
import { type PageAsk, usePagedList } from '@/core/usePagedList';
import { useReturn } from '@/core/useReturn';
import { PagedList } from '@/core/widgets/PagedList';
import { RecordRow } from '@/core/widgets/RecordRow';
import { Screen } from '@/core/widgets/Screen';
import { behindCategory, firstLevel, type TaskCategory } from './categories';

/** Pending tasks by department, store, user, region or workflow; each level is the same screen again. */
export function TaskCategories({ navigation, route }: ScreenProps<'BPMAllBPM'>) {
  const { flag, type = 0 } = route.params;
  const categories = usePagedList((ask) => (flag === 'All Tasks' ? loadFirstLevel() : loadEntries(type, ask)));
  useReturn(categories.renew);

  const open = (row: TaskCategory) => {
    const [screen, params] = behindCategory(row, type);
    navigation.dispatch(StackActions.push(screen, params));
  };

  return (
    <Screen title={flag}>
      <PagedList
        list={categories}
        renderRow={(row) => (
          <RecordRow
            title={row.name}
            lines={[`Pending Tasks : ${row.task_count ?? ''}`]}
            badge={row.itemCount ? { text: String(row.itemCount), tone: 'danger' } : undefined}
            onPress={() => open(row)}
          />
        )}
      />
    </Screen>
  );
}

const loadFirstLevel = async (): Promise<PageOf<TaskCategory>> => ({ rows: [...firstLevel], total: firstLevel.length });

const loadEntries = (type: number, { page, size }: PageAsk) =>
  post('bring_bpm_category_divisons', {
    start_date: '',
    end_date: '',
    request_for: type,
    page_number: page,
    page_limit: size,
    StatusId: EnumTypes.TASK_STATUS.Pending,
  }).then(rowsUnder<TaskCategory>('data'));
