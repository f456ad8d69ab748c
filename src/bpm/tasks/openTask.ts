import { EnumTypes } from '@/core/constants/enums';
import { go, type Screens } from '@/core/navigation/navigation';

/** Where a task is listed: among the user's own, those of the team, on the calendar or in the report. */
export type TaskView = 'own' | 'team' | 'calendar' | 'report';

type Way = 'answer' | 'read' | undefined;

const ways: Record<TaskView, { pending: Way; expired: Way }> = {
  own: { pending: 'answer', expired: undefined },
  team: { pending: 'read', expired: undefined },
  calendar: { pending: 'answer', expired: 'read' },
  report: { pending: 'read', expired: 'read' },
};

const { Pending, Expired } = EnumTypes.TASK_STATUS;

/** What a tap on a task does; nothing where there is nothing to see. */
export function wayInto(statusId: number, view: TaskView): Way {
  switch (statusId) {
    case Pending:
      return ways[view].pending;
    case Expired:
      return ways[view].expired;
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
  const way = wayInto(task.amount, view);
  if (way === 'answer') {
    go('BPMQuestionnaire', { reference: { taskId: task.id, PageTitle: task.title } });
  } else if (way === 'read') {
    go('ProcessReadOnlyMode', { reference: { SelectedItem: task } });
  }
}
