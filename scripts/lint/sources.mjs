import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..', '..');
const src = join(root, 'src');

/** Tests and the samples that they open screens with. */
const isForTests = /^testing\/|\.test\.tsx?$|\/sample\w*\.ts$/;

/** The app's own files: their texts by path in `src`, such as "pos/cart/cart.ts". */
export const sources = new Map(
  readdirSync(src, { recursive: true, encoding: 'utf8' })
    .map((path) => path.replaceAll(sep, '/'))
    .filter((path) => /\.tsx?$/.test(path) && !path.endsWith('.d.ts') && !isForTests.test(path))
    .map((path) => [path, readFileSync(join(src, path), 'utf8')]),
);

/** What a file imports from `src`: the name as written, and the path that it stands for, without its ending. */
export function importsOf(path) {
  const names = sources.get(path).matchAll(/\b(?:from |import |import\(|require\()'([@.][^']*)'/g);
  return Array.from(names, ([, name]) => {
    const target = name.startsWith('@/') ? name.slice(2) : posix.join(posix.dirname(path), name);
    return { name, target };
  });
}

/** Ends the check with an error if there are any problems. */
export function report(problems) {
  if (problems.length === 0) return;
  console.error(problems.join('\n'));
  process.exit(1);
}
