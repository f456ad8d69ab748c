import { useState } from 'react';
import { anyResponse } from '@/core/backend/responses';
import { useCreation } from '@/core/backend/useCreation';
import { useSubmit } from '@/core/backend/useSubmit';
import { PickRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { useUser } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { toast } from '@/platform/feedback';
import { creationToasts, useTaskCreation } from './createTask';
import type { Process } from './pickers';

/** Creates a one-off task for the user or for the whole team. */
export function TaskAdd({ navigation }: ScreenProps<'BPMTaskAdd'>) {
  const isManager = useUser().IsManager;
  const [process, setProcess] = useState<Process>();
  const create = useCreation({ staysOpen: true });
  const createAndOpen = useTaskCreation(navigation);
  const { busy, submit } = useSubmit();

  const choose = async () => {
    const chosen = await pick(navigation, 'BPMTasksCommonList', { flag: 'Process', current: process?.row_id });
    if (chosen) setProcess(chosen);
  };

  const start = (send: (process: Process) => Promise<unknown>) =>
    process?.guid ? submit(() => send(process)) : toast('Select Process!!');

  const createForMe = ({ guid, name }: Process) =>
    createAndOpen('CreateProcessTaskForOnce', guid, { guid_id: guid }, name);

  const createForTeam = async ({ guid }: Process) => {
    const action = { ...creationToasts, read: anyResponse, identity: guid };
    await create('CreateProcessTaskForOnceForTeam', { guid_id: guid }, action);
  };

  return (
    <Screen
      title="Task Add"
      scroll
      footer={
        <>
          <Button title="To me" disabled={busy} onPress={() => start(createForMe)} />
          {isManager ? <Button title="To My Team" disabled={busy} onPress={() => start(createForTeam)} /> : null}
        </>
      }
      isSending={busy}
    >
      <Card>
        <PickRow label="Process" value={process?.name} icon="chevron-forward" onPress={choose} />
      </Card>
    </Screen>
  );
}
