/*
 * Sends a task's questionnaire and accepts its answers once. A submission is checked first, then
 * stored on the task, which moves to 'Submitted', and finally raises the tickets that the answers
 * ask for. Looking up a task and changing its status are exported, so that other operations share
 * the same refusal and history.
 */
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { raiseTicket } from '../tickets/data';
import { type Task, tasksOf } from './data';
import type { Process } from './questionnaires';
import type { Answer } from './questionTypes';

/** Loading and submitting a task's questionnaire. */
export const questionnaireOperations: Operations = {
  // The id comes from the request's parameter, not its body. Text that isn't a number becomes NaN,
  // which matches no task and is refused.
  get_vantric_questions_by_process_id: (request) => ({
    data: taskOf(request, Number(request.parameter)).process.sections.map(sectionRow),
  }),
  InsertAnswersForActivity(request) {
    const task = taskOf(request, request.number('Id'));
    if (task.status !== 'Pending') refuse('This task was answered before');
    const answers = request.body.Data as Answer[];
    // In the order of the sections. Answers must come in this order, because the tickets below
    // pair them with questions by position.
    const questions = task.process.sections.flatMap(({ data }) => data);
    if (answers.length !== questions.length) refuse('Some questions have no answer');

    task.answers = answers;
    // Without a latitude the task keeps no position.
    if (request.text('Latitude')) {
      task.position = { latitude: request.number('Latitude'), longitude: request.number('Longitude') };
    }
    moveTask(request, task, 'Submitted');
    task.completed = timeStamp();
    for (const [index, { PredefinedTicketId, Comment }] of answers.entries()) {
      // The user's comment describes the problem best; without one, the question's text becomes
      // the title.
      const title = Comment || (questions[index]?.question ?? '');
      if (PredefinedTicketId > 0) raiseTicket(request, { user: task.user, store: task.store, title });
    }
    return {};
  },
};

/** Like the real backend, sends null for a section without a file and for a question without options. */
const sectionRow = (section: Process['sections'][number]) => ({
  ...section,
  questioner_attachment: section.questioner_attachment || null,
  questioner_attachment_type: section.questioner_attachment_type || null,
  data: section.data.map((question) => ({ ...question, data: question.data?.length ? question.data : null })),
});

export const taskOf = (request: BackendRequest, id: number) =>
  tasksOf(request).find(({ Id }) => Id === id) ?? refuse('There is no such task');

/** Changes a task's status and records it in the history. */
export function moveTask({ user }: BackendRequest, task: Task, status: Task['status'], remarks = '') {
  // Nothing here checks whether the change is allowed, so callers do that first.
  task.status = status;
  // The newest entry goes in front, where the answers page looks for the latest remarks.
  task.history.unshift({ status, changed_by: user.name, updated_on: timeStamp(), remarks });
}
