import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod, PeriodFilterData, PickerRequest } from '@/core/navigation/routeTypes';

/** A submitted task. */
export type SubmittedTask = {
  id: number;
  taskGuid: string;
  title?: string;
  status_id?: number;
  Status?: string;
  /** The status that the status picker starts from. */
  amount?: number;
};

export type TaskScreens = {
  /** The period of the Tasks tab. */
  BPMStoreFilter: FilterRequest;
  BPMTaskAdd: undefined;
  BPMTasksCalendar:
    | {
        params?: {
          flag: 'UserTasks' | 'AllCategories' | 'launched_product' | 'ProcessResource';
          statusId?: number;
          title?: string;
          type?: number;
          /** The document whose tasks are shown. */
          guid_id?: string;
          /** The category entry or product whose tasks are shown. */
          dataRow?: { name: string; row_id: number; guid_id?: string; task_count?: number };
        };
      }
    | undefined;
  BPMTaskList: OpeningPeriod & {
    flag: 'FromDashboard' | 'TrainingAndAssessment';
    /** False: the tasks of the user's team. */
    isMainUser?: boolean;
    /** "toBeResolved": those that wait for the user's review. */
    type?: string;
    statusId?: number;
  };
  BPMTaskListFilter: FilterRequest;
  /** Pick a process, or the status that a task moves to. */
  BPMTasksCommonList: PickerRequest & { currentStatusId?: number; voucherId?: number };
  BPMTaskReport: { statusId?: number } | undefined;
  BPMTaskReportFilter: FilterRequest<PeriodFilterData>;
  /** Answer a task's questionnaire. */
  BPMQuestionnaire: { reference: { taskId: number; PageTitle: string } };
  /** Read and review a submitted task. */
  ProcessReadOnlyMode: { reference?: { SelectedItem: SubmittedTask } };
  /** A task's photos as a gallery. */
  BPMVMImagesList: { params?: { item: SubmittedTask } };
  /** A task's photos as a deck to vote through. */
  BPMVMDeckSwipe: { params?: { item: SubmittedTask } };
};

export const taskScreens: ScreenTable<TaskScreens> = {
  BPMStoreFilter: () => (require('./filters') as typeof import('./filters')).TaskFilter,
  BPMTaskAdd: () => (require('./TaskAdd') as typeof import('./TaskAdd')).TaskAdd,
  BPMTasksCalendar: () => (require('./calendar/TaskCalendar') as typeof import('./calendar/TaskCalendar')).TaskCalendar,
  BPMTaskList: () => (require('./list/TaskList') as typeof import('./list/TaskList')).TaskList,
  BPMTaskListFilter: () => (require('./filters') as typeof import('./filters')).TaskFilter,
  BPMTasksCommonList: () => (require('./pickers') as typeof import('./pickers')).TaskPicker,
  BPMTaskReport: () => (require('./list/TaskReport') as typeof import('./list/TaskReport')).TaskReport,
  BPMTaskReportFilter: () => (require('./filters') as typeof import('./filters')).TaskReportFilter,
  BPMQuestionnaire: () => (require('./Questionnaire') as typeof import('./Questionnaire')).Questionnaire,
  ProcessReadOnlyMode: () => (require('./review/TaskReview') as typeof import('./review/TaskReview')).TaskReview,
  BPMVMImagesList: () => (require('./photos/PhotoGallery') as typeof import('./photos/PhotoGallery')).PhotoGallery,
  BPMVMDeckSwipe: () => (require('./photos/PhotoDeck') as typeof import('./photos/PhotoDeck')).PhotoDeck,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TaskScreens {}
  }
}
