// Compares docs/unreached.md with the code: files that no import leads to from the app's start, and exports that nothing
// but tests uses.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { importsOf, report, root, sources } from './sources.mjs';

const start = 'shell/App.tsx';
const list = 'docs/unreached.md';

const files = [...sources.keys()];
const importers = new Map();
for (const file of files) {
  for (const { target } of importsOf(file)) importers.set(target, [...(importers.get(target) ?? []), file]);
}
const importersOf = (path) => importers.get(path.replace(/(\.web)?\.tsx?$/, '')) ?? [];

const reached = new Set([start]);
for (const path of reached) {
  for (const file of files) if (importersOf(file).includes(path)) reached.add(file);
}

const mentions = (path, name) => sources.get(path).match(new RegExp(`\\b${name}\\b`, 'g'))?.length ?? 0;

function exportsOf(path) {
  const text = sources.get(path);
  const declared = text.matchAll(/^export (?:async )?(?:const|let|function|class|type|interface) (\w+)/gm);
  const named = Array.from(text.matchAll(/^export (?:type )?\{([^}]*)\}/gm), ([, names]) => names).join();
  return [...declared, ...named.matchAll(/(\w+)\s*(?:,|$)/g)].map(([, name]) => name);
}

/** Exports that are mentioned only where they are declared. */
const unusedExports = (path) =>
  exportsOf(path).filter(
    (name) => mentions(path, name) === 1 && !importersOf(path).some((importer) => mentions(importer, name)),
  );

const found = files
  .filter((path) => path !== start)
  .flatMap((path) => (reached.has(path) ? unusedExports(path).map((name) => `src/${path}: ${name}`) : `src/${path}`));

const listed = readFileSync(join(root, list), 'utf8')
  .split('\n')
  .filter((line) => line.startsWith('- `'))
  .flatMap((line) => {
    const [path, ...names] = Array.from(line.matchAll(/`([^`]+)`/g), ([, name]) => name);
    return names.length > 0 ? names.map((name) => `${path}: ${name}`) : path;
  });

report([
  ...found
    .filter((entry) => !listed.includes(entry))
    .map((entry) => `Nothing but tests uses ${entry}: remove it, or add it to ${list}.`),
  ...listed
    .filter((entry) => !found.includes(entry))
    .map((entry) => `${list} names ${entry}, which is in use or gone.`),
]);
