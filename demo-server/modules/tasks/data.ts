/*
 * Generates the demo's tasks for each user, with a history and answers that fit their status, and
 * selects those a request may see. The tasks are kept as mutable objects, which later submissions
 * change in place. Completion time, history and answers go together: a seeded task has all three
 * if it was submitted and none of them otherwise.
 */
import dayjs from 'dayjs';
import type { EnumTypes } from '../../../src/core/constants/enums';
import { moduleData } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, storeOf, type User } from '../organisation/data';
import { inScope } from '../organisation/scope';
import { type Process, processes, windowPhotos } from './questionnaires';
import type { Answer } from './questionTypes';

export type TaskStatus = keyof typeof EnumTypes.TASK_STATUS;

/** One run of a process, assigned to a user. */
export type Task = {
  Id: number;
  guid_id: string;
  process: Process;
  /**
   * Taken from the user when the tasks are generated; tickets raised by the answers use it too.
   */
  store: Store;
  user: User;
  status: TaskStatus;
  created: string;
  /** '' until it is submitted. */
  completed: string;
  /** The newest first. */
  history: { status: TaskStatus; changed_by: string; updated_on: string; remarks: string }[];
  /**
   * Empty until the task is submitted.
   */
  answers: Answer[];
  /**
   * Set by a submission that sends a latitude; generated tasks have none.
   */
  position?: { latitude: number; longitude: number };
};

/**
 * 'Submitted' stands here three times to give it more weight in the random pick, three chances in
 * seven.
 */
const pastStatuses = [
  'Submitted',
  'Submitted',
  'Submitted',
  'Expired',
  'Reviewed_Commented',
  'Approved',
  'Rejected',
] as const;

/** Two tasks per user and day for the last thirty days. Half are pending; most of the rest were submitted. */
export const tasksOf = moduleData(40, (random, scope) => {
  const { users } = organisationOf(scope);
  // Shared by all users, so that ids stay unique. The first task gets 5001.
  let Id = 5000;
  // The first manager found signs the generated reviews. The cast relies on there being one.
  const manager = users.find(({ is_manager }) => is_manager) as User;
  return users.flatMap((user) => {
    const store = storeOf(scope, user);
    return Array.from({ length: 60 }, (_, age): Task => {
      // Each round begins one process later, so that every process is among the answered tasks too.
      const process = processes[(age + Math.floor(age / processes.length)) % processes.length] as Process;
      // `age` counts tasks, two to a day: 0 is today at 07:00, 1 today at 09:00, 2 yesterday at
      // 07:00, and 59 is 29 days ago at 09:00.
      const created = dayjs()
        .startOf('day')
        .subtract(Math.floor(age / 2), 'day')
        .add(age % 2 ? 9 : 7, 'hour');
      // The newest 12 tasks, six days' worth, are pending, and so is each older one with an odd
      // age. Task 13 is pending, while task 14 gets a random past status.
      const status = age < 12 || age % 2 ? 'Pending' : random.pick(pastStatuses);
      // An expired task was never answered, so it gets no completion time, history or answers.
      const wasSubmitted = status !== 'Pending' && status !== 'Expired';
      const completed = wasSubmitted ? timeStamp(created.add(random.between(1, 8), 'hour')) : '';
      // In the history the review stands before the submission, because the newest entry comes
      // first.
      return {
        Id: ++Id,
        guid_id: random.guid(),
        process,
        store,
        user,
        status,
        created: timeStamp(created),
        completed,
        history: wasSubmitted
          ? [
              ...reviewOf(status, completed, manager),
              { status: 'Submitted', changed_by: user.name, updated_on: completed, remarks: '' },
            ]
          : [],
        answers: wasSubmitted ? usualAnswers(process) : [],
      };
    });
  });
});

/** Submitted tasks await the store's manager. */
export const tasksInScope = (request: BackendRequest) =>
  inScope(
    request,
    tasksOf(request),
    ({ status, user }) => status === 'Submitted' && request.user.is_manager && user.store_id === request.user.store_id,
  );

/**
 * Also decides which statuses count as reviewed: one without a remark here, such as 'Submitted',
 * gets no review entry.
 */
const remarks: Partial<Record<TaskStatus, string>> = {
  Reviewed_Commented: 'Please say who was told about it',
  Approved: 'Well done',
  Rejected: 'Two answers don’t match what I saw this morning',
};

/** The manager reviews a task two hours after its submission. */
const reviewOf = (status: TaskStatus, completed: string, { name }: User): Task['history'] =>
  remarks[status]
    ? [{ status, changed_by: name, updated_on: timeStamp(dayjs(completed).add(2, 'hour')), remarks: remarks[status] }]
    : [];

/** The answers of a user who finds no problem. */
function usualAnswers({ sections }: Process): Answer[] {
  // Gives one answer per question, in the order of the sections. The first option is chosen by its
  // value or, failing that, its label, which is how the answers page finds it again. Text and
  // number questions get a fixed reply, and other output types an empty one.
  return sections
    .flatMap(({ data }) => data)
    .map(({ question_id, questioniare_id, data = [], output_type, attachments = [], is_req_image }) => ({
      QuestionId: question_id,
      questioniare_id,
      ShortAnswer: { text: 'All in order', number: '24' }[output_type ?? ''] ?? '',
      Comment: '',
      AnswersCollection: data.slice(0, 1).map(({ value, label }) => value || label),
      Attachments: is_req_image
        ? windowPhotos.map((AttachmentURL) => ({ AttachmentURL, AttachmentType: 'image/jpeg' }))
        : [],
      StartTime: null,
      EndTime: null,
      Date: '',
      Duration: 0,
      PredefinedTicketId: 0,
      crm_ticket_type_row_id: 0,
      ticket_group_guid: '',
      Answers: attachments.map(({ id }) => ({ Id: id, Answer: 'Nothing to change' })),
    }));
}
