// Holds the direction of imports in src. A folder imports only from those listed before it, so there are no cycles
// between folders, and each can be read knowing only what is below.
import { importsOf, report, sources } from './sources.mjs';

const floors = {
  base: ['settings', 'core/log', 'core/theme', 'platform', 'core/focus', 'core/values', 'core/constants'],
  data: ['core/session', 'core/backend', 'core/device'],
  parts: ['core/widgets', 'core/pagers', 'core/calendar', 'core/frame', 'core/navigation', 'core/modals', 'core/forms'],
  screens: [
    'core/filters',
    'core/lists',
    'core/statuses',
    'core/filterScreens',
    'core/charts',
    'core/files',
    'core/scanning',
    'core/homes',
  ],
  modules: [
    'chat',
    'bpm/home',
    'bpm/dynamicForm',
    'bpm/records',
    'bpm/tasks',
    'bpm/tickets',
    'bpm/insights',
    'bpm/staff',
    'wms',
    'pos',
    'product',
    'bpm/stock',
    'production',
    'b2b',
    'fieldsales',
    'web',
    'demos',
    'testing',
    'shell',
  ],
};

const order = Object.values(floors).flat();
const folderOf = (path) =>
  order.find((folder) => path === folder || (/^[/.]/.test(path.slice(folder.length)) && path.startsWith(folder)));

const problems = [...sources.keys()].flatMap((path) => {
  const folder = folderOf(path);
  if (!folder) return `src/${path} is in no folder that scripts/lint/importOrder.mjs lists`;
  return importsOf(path)
    .filter(({ target }) => order.indexOf(folderOf(target)) > order.indexOf(folder))
    .map(({ name, target }) => `src/${path} imports ${name}, but ${folderOf(target)} is above ${folder}`);
});
report(problems);
