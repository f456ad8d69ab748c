import dayjs from 'dayjs';
import { useState } from 'react';
import { noteChange } from '@/core/backend/changes';
import { post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { EnumTypes } from '@/core/constants/enums';
import { PickRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { useSession } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { toast } from '@/platform/feedback';
import { loadTasks, newTaskRequest } from './list/taskPage';

type Process = { row_id: number; name: string; guid: string };

/** Gives the user, or everybody in the team, a task that isn't planned. */
export function TaskAdd({ navigation }: ScreenProps<'BPMTaskAdd'>) {
  const isManager = useSession((session) => session.UserData?.IsManager ?? false);
  const [process, setProcess] = useState<Process>();
  const { busy, submit } = useSubmit();

  const choose = async () => {
    const chosen = await pick<Process>(navigation, 'BPMTasksCommonList', { flag: 'Process' });
    if (chosen) setProcess(chosen);
  };

  const create = async (operation: string) => {
    if (!process?.guid) {
      toast('Select Process!!');
      return undefined;
    }
    const result = await post<{ guid_id: string }>(operation, { guid_id: process.guid });
    toast(isSuccess(result) ? 'Create Success!!' : 'Failed!!');
    if (!isSuccess(result)) return undefined;
    noteChange();
    return { guid: result.Response.guid_id, processName: process.name };
  };

  const createForMe = async () => {
    const created = await create('CreateProcessTaskForOnce');
    if (!created) return;
    const page = await loadTasks(newTaskRequest(created.processName, dayjs().format('YYYY-MM-DD')));
    if ('message' in page) return;
    if (page.rows.length === 0) toast('Task Not Found!!');
    const task = page.rows.findLast(({ guid_id }) => guid_id === created.guid);
    if (task?.status_id === EnumTypes.TASK_STATUS.Pending && navigation.isFocused()) {
      navigation.replace('BPMQuestionnaire', { reference: { taskId: task.Id, PageTitle: task.ProcessName } });
    }
  };

  const createForTeam = async () => {
    await create('CreateProcessTaskForOnceForTeam');
  };

  return (
    <Screen
      title="Task Add"
      scroll
      footer={
        <>
          <Button title="To me" disabled={busy} onPress={() => submit(createForMe)} />
          {isManager ? <Button title="To My Team" disabled={busy} onPress={() => submit(createForTeam)} /> : null}
        </>
      }
    >
      <PickRow label="Process" value={process?.name} icon="chevron-forward" onPress={choose} />
    </Screen>
  );
}
