import { EnumTypes } from '@/core/constants/enums';
import { type DemoData, first, ignore, type Samples } from '@/testing/samples';
import { tasksOf } from '../../../demo-server/modules/tasks/data';
import { type SubmittedTask, type TaskScreens, taskScreens } from './screens';

/** A pending task of the manager, by its process. */
const questionnaire = (processId: number) => (data: DemoData) => {
  const task = first(tasksOf(data), ({ process, status }) => process.row_id === processId && status === 'Pending');
  return { reference: { taskId: task.Id, PageTitle: task.process.name } };
};

/** A submitted task with photos. */
function submittedTask(data: DemoData): SubmittedTask {
  const { Id, guid_id, process, status } = first(
    tasksOf(data),
    ({ status, answers }) => status === 'Submitted' && answers.some(({ Attachments }) => Attachments.length > 0),
  );
  const statusId = EnumTypes.TASK_STATUS[status];
  return { id: Id, taskGuid: guid_id, title: process.name, Status: status, status_id: statusId, amount: statusId };
}

export const samples: Samples<TaskScreens> = {
  table: taskScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    BPMStoreFilter: { params: { filterCallBack: ignore } },
    BPMTaskAdd: { main: true },
    BPMTasksCalendar: { main: true, params: { params: { flag: 'UserTasks' } } },
    BPMTaskList: [
      { main: true, params: { flag: 'FromDashboard' } },
      { name: 'team', params: { flag: 'FromDashboard', isMainUser: false } },
    ],
    BPMTaskListFilter: { main: true, params: { filterCallBack: ignore } },
    BPMTasksCommonList: { params: { flag: 'Process', callbackmethod: ignore } },
    BPMTaskReportFilter: { params: { filterCallBack: ignore } },
    BPMQuestionnaire: [
      { main: true, params: questionnaire(1) },
      ...[2, 3, 4, 5, 6].map((id) => ({ name: `process-${id}`, params: questionnaire(id) })),
    ],
    ProcessReadOnlyMode: { main: true, params: (data) => ({ reference: { SelectedItem: submittedTask(data) } }) },
    BPMVMImagesList: { main: true, params: (data) => ({ params: { item: submittedTask(data) } }) },
    BPMVMDeckSwipe: { main: true, params: (data) => ({ params: { item: submittedTask(data) } }) },
  },
};
