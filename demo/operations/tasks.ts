import type { Answer } from '../../src/bpm/tasks/questions/types';
import type { Task } from '../data/tasks';
import { raiseTicket } from '../data/tickets';
import { timeStamp } from '../data/time';
import { type Ask, type Operations, Refusal } from './ask';

/** Answering a task's questionnaire. */
export const questionnaireOperations: Operations = {
  get_vantric_questions_by_process_id: (ask) => ({ data: taskOf(ask, Number(ask.parameter)).process.sections }),
  InsertAnswersForActivity(ask) {
    const task = taskOf(ask, ask.number('Id'));
    if (task.status !== 'Pending') throw new Refusal('This task was answered before');
    const answers = ask.body.Data as Answer[];
    const asked = task.process.sections.flatMap(({ data }) => data);
    if (answers.length !== asked.length) throw new Refusal('Some questions have no answer');

    task.answers = answers;
    if (ask.text('Latitude')) {
      task.position = { latitude: ask.number('Latitude'), longitude: ask.number('Longitude') };
    }
    moveTask(ask, task, 'Submitted');
    task.completed = timeStamp();
    for (const [place, { PredefinedTicketId, Comment }] of answers.entries()) {
      const title = Comment || (asked[place]?.question ?? '');
      if (PredefinedTicketId > 0) raiseTicket(ask.data, { user: task.user, store: task.store, title });
    }
    return {};
  },
};

export function taskOf({ data }: Ask, id: number): Task {
  const task = data.tasks.find(({ Id }) => Id === id);
  if (!task) throw new Refusal('There is no such task');
  return task;
}

/** Gives a task another status and writes it into its history. */
export function moveTask({ user }: Ask, task: Task, status: Task['status'], remarks = '') {
  task.status = status;
  task.history.unshift({ status, changed_by: user.name, updated_on: timeStamp(), remarks });
}
