import { readdirSync } from 'node:fs';
import { basename, dirname, join, sep } from 'node:path';
import type { AnySamples } from './samples';

const src = join(__dirname, '..');

/** Every folder with a `screens.ts`, such as "bpm/tasks", and its samples. Throws where those are missing. */
export function modulesWithSamples(): { folder: string; samples: AnySamples }[] {
  return readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter((path) => basename(path) === 'screens.ts')
    .map(dirname)
    .sort()
    .map((folder) => ({
      folder: folder.replaceAll(sep, '/'),
      samples: require(join(src, folder, 'samples.ts')).samples,
    }));
}
