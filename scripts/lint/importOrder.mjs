// Holds the direction of imports in src. A folder imports only from those listed before it, so there are no cycles
// between folders, and each can be read knowing only what is below.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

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
const src = join(dirname(fileURLToPath(import.meta.url)), '..', '..', 'src');

/** Tests and the samples that they open screens with may import anything. */
const isForTests = /^testing\/|\.test\.tsx?$|\/sample\w*\.ts$/;

const folderOf = (path) =>
  order.find((folder) => path === folder || (/^[/.]/.test(path.slice(folder.length)) && path.startsWith(folder)));

const problems = readdirSync(src, { recursive: true, encoding: 'utf8' })
  .map((path) => path.replaceAll(sep, '/'))
  .filter((path) => /\.tsx?$/.test(path) && !path.endsWith('.d.ts') && !isForTests.test(path))
  .flatMap((path) => {
    const folder = folderOf(path);
    if (!folder) return `src/${path} is in no folder that scripts/lint/importOrder.mjs lists`;
    const imports = readFileSync(join(src, path), 'utf8').matchAll(
      /\b(?:from |import |import\(|require\()'([@.][^']*)'/g,
    );
    return [...imports].flatMap(([, name]) => {
      const target = name.startsWith('@/') ? name.slice(2) : posix.join(posix.dirname(path), name);
      const isAbove = order.indexOf(folderOf(target)) > order.indexOf(folder);
      return isAbove ? `src/${path} imports ${name}, but ${folderOf(target)} is above ${folder}` : [];
    });
  });

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
