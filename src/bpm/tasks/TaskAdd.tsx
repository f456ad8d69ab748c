import dayjs from 'dayjs';
import { useState } from 'react';
import { envelope } from '@/core/backend/responses';
import * as s from '@/core/backend/shape';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { PickRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { useUser } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { toast } from '@/platform/feedback';
import { loadTasks, newTaskRequest } from './list/taskPage';
import type { Process } from './pickers';

const toasts = { done: 'Create Success!!', failed: 'Failed!!' };

/** Creates a one-off task for the user or for the whole team. */
export function TaskAdd({ navigation }: ScreenProps<'BPMTaskAdd'>) {
  const isManager = useUser().IsManager;
  const [process, setProcess] = useState<Process>();
  const { busy, submit } = useSubmit();

  const choose = async () => {
    const chosen = await pick<Process>(navigation, 'BPMTasksCommonList', { flag: 'Process', current: process?.row_id });
    if (chosen) setProcess(chosen);
  };

  const create = (send: (process: Process) => Promise<void>) =>
    process?.guid ? submit(() => send(process)) : toast('Select Process!!');

  const createForMe = async ({ guid, name }: Process) => {
    const read = envelope({ guid_id: s.text });
    const created = await perform('CreateProcessTaskForOnce', { guid_id: guid }, { ...toasts, read });
    if (created.outcome !== 'done') return;
    const page = await loadTasks(newTaskRequest(name, dayjs().format('YYYY-MM-DD')));
    if ('message' in page) return;
    if (page.rows.length === 0) toast('Task Not Found!!');
    const task = page.rows.findLast(({ guid_id }) => guid_id === created.data.guid_id);
    if (task?.status_id === EnumTypes.TASK_STATUS.Pending && navigation.isFocused()) {
      navigation.replace('BPMQuestionnaire', { reference: { taskId: task.Id, PageTitle: task.ProcessName } });
    }
  };

  const createForTeam = async ({ guid }: Process) => {
    await perform('CreateProcessTaskForOnceForTeam', { guid_id: guid }, toasts);
  };

  return (
    <Screen
      title="Task Add"
      scroll
      footer={
        <>
          <Button title="To me" disabled={busy} onPress={() => create(createForMe)} />
          {isManager ? <Button title="To My Team" disabled={busy} onPress={() => create(createForTeam)} /> : null}
        </>
      }
    >
      <PickRow label="Process" value={process?.name} icon="chevron-forward" onPress={choose} />
    </Screen>
  );
}
