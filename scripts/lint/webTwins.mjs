// Holds each browser twin to its native file, whose types are the ones that callers see: the twin must export the same
// values, with types that fit.
import { existsSync } from 'node:fs';
import { relative } from 'node:path';
import { SymbolFlags } from 'typescript/sync';
import { checker, fileNames } from './program.mjs';
import { report, root } from './sources.mjs';

const problems = fileNames
  .filter((path) => /\.web\.tsx?$/.test(path))
  .flatMap((twin) => {
    const name = relative(root, twin);
    const native = twin.replace('.web.', '.');
    // Metro would ignore a `.web.tsx` beside a `.ts`.
    if (!existsSync(native)) return `${name} needs a native file with the same ending`;
    const exportsOf = (path) => checker.getExportsOfModule(checker.getSymbolOfSourceFile(path));
    const own = new Map(exportsOf(twin).map((symbol) => [symbol.name, checker.getTypeOfSymbol(symbol)]));
    return exportsOf(native)
      .filter(({ flags }) => flags & SymbolFlags.Value)
      .flatMap((symbol) => {
        const type = own.get(symbol.name);
        if (!type) return `${name} lacks the native file's "${symbol.name}"`;
        const fits = checker.isTypeAssignableTo(type, checker.getTypeOfSymbol(symbol));
        return fits ? [] : `${name} exports "${symbol.name}" with a type that doesn't fit the native file's`;
      });
  });

report(problems);
