import { EnumTypes } from '@/core/constants/enums';
import { go, type Screens } from '@/core/navigation/navigation';

/** Where a task is listed: among the user's own, those of the team, on the calendar or in the report. */
export type TaskView = 'own' | 'team' | 'calendar' | 'report';

type OpenMode = 'answer' | 'read' | undefined;

const modes: Record<TaskView, { pending: OpenMode; expired: OpenMode }> = {
  own: { pending: 'answer', expired: undefined },
  team: { pending: 'read', expired: undefined },
  calendar: { pending: 'answer', expired: 'read' },
  report: { pending: 'read', expired: 'read' },
};

const { Pending, Expired } = EnumTypes.TASK_STATUS;

/** What a tap on a task opens; undefined when it opens nothing. */
export function openMode(statusId: number, view: TaskView): OpenMode {
  switch (statusId) {
    case Pending:
      return modes[view].pending;
    case Expired:
      return modes[view].expired;
    default:
      return 'read';
  }
}

type ListedTask = NonNullable<Screens['ProcessReadOnlyMode']['reference']>['SelectedItem'] & {
  title: string;
  /** The status. */
  amount: number;
};

export function openTask(task: ListedTask, view: TaskView) {
  const mode = openMode(task.amount, view);
  if (mode === 'answer') {
    go('BPMQuestionnaire', { reference: { taskId: task.id, PageTitle: task.title } });
  } else if (mode === 'read') {
    go('ProcessReadOnlyMode', { reference: { SelectedItem: task } });
  }
}
