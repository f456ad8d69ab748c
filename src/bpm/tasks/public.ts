export { useTaskCreation } from './createTask';
export { TaskRow } from './list/TaskRow';
export { statusChoice } from './list/taskPage';
export { taskRecord } from './taskRecord';
