import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { get } from '@/core/backend/legacy/requests';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { isSuccess } from '@/core/backend/result';
import { loadNextStatuses } from '@/core/backend/statuses';
import { QOVStringConsts } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { useOpening } from '@/core/navigation/useOpening';
import { useReturn } from '@/core/navigation/useReturn';
import { colors } from '@/core/theme';
import { GetCorrespondingName } from '@/core/values/lookups';
import { IconButton } from '@/core/widgets/IconButton';
import { type StatusChange, StatusHistory } from '@/core/widgets/StatusHistory';
import { toast } from '@/platform/feedback';
import { WebPage } from '@/platform/webPage';
import type { SubmittedTask } from '../screens';
import { ReviewBand } from './ReviewBand';

/** The answers as a page in `guid_id`; `row_id` is set while the task may be reviewed. */
type SubmittedPage = { guid_id?: string; row_id?: number | string };

type HistoryRow = { status: string; changed_by: string; updated_on: string; remarks: string };

/** A submitted task: what was answered, what happened to it since, and its review. */
export function TaskReview({ navigation, route }: ScreenProps<'ProcessReadOnlyMode'>) {
  const reference = route.params?.reference;
  const task = completed(reference?.SelectedItem);
  const page = useRequest((taskId: number) => get<SubmittedPage>('get_transaction_details_by_taskId_for_app', taskId));
  const [hasNextStatus, setHasNextStatus] = useState(false);
  const [history, setHistory] = useState<StatusChange[]>();

  const load = async () => {
    page.load(task.id);
    const next = await loadNextStatuses(QOVStringConsts.task, task.status_id, task.id);
    setHasNextStatus(isSuccess(next) && next.Response.length > 0);
  };
  useOpening(load);

  const showHistory = async () => {
    const result = await get<{ history?: HistoryRow[] }>('get_task_history_by_task_id', task.id);
    // Over another screen it would only be in the way.
    if (!navigation.isFocused()) return;
    if (isSuccess(result)) setHistory((result.Response.history ?? []).map(asChange));
    else toast('The history could not be loaded');
  };

  const isReviewed = useRef(false);
  const leave = () => {
    if (isReviewed.current && navigation.isFocused()) navigation.goBack();
  };
  const handleReviewed = () => {
    isReviewed.current = true;
    leave();
  };
  // The review may have gone through while another screen lay on top.
  useReturn(leave);

  return (
    <Screen
      title={task.title}
      right={
        <>
          <HeaderIcon icon="document-text-outline" label="Task history" onPress={showHistory} />
          <HeaderIcon
            icon="chatbubble-outline"
            label="Discussion"
            onPress={() => go('FeedbackReview', { reference })}
          />
        </>
      }
      footer={
        page.answer?.row_id && hasNextStatus ? (
          <ReviewBand task={task} navigation={navigation} onReviewed={handleReviewed} />
        ) : null
      }
    >
      {page.answer ? (
        <WebPage html={page.answer.guid_id ?? ''} sandboxed style={styles.page} />
      ) : (
        <LoadingOrError message={page.message} onRetry={load} />
      )}
      <StatusHistory title="Task History" changes={history} onClose={() => setHistory(undefined)} />
    </Screen>
  );
}

/** Some openers know a task's status only by its id. */
function completed({ id = 0, taskGuid = '', title = 'Preview', ...task }: Partial<SubmittedTask> = {}) {
  const { status_id = task.amount ?? 0, amount = status_id } = task;
  const Status = task.Status ?? GetCorrespondingName(DataConstants.TaskStatusData, status_id);
  return { id, taskGuid, title, status_id, amount, Status };
}

const asChange = ({ status, changed_by, updated_on, remarks }: HistoryRow): StatusChange => ({
  status,
  changedBy: changed_by,
  changedOn: updated_on,
  comment: remarks,
});

function HeaderIcon(button: { icon: string; label: string; onPress: () => void }) {
  return <IconButton {...button} size={26} color={colors.onBrand} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
