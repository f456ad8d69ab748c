// npm test: everything that must hold before a change lands. npm run e2e -- NAME: only the browser tests.
// npm run e2e:android -- NAME: only those of the Android bundle.
import { ensurePackages, main, run, runInBrowser, runOnAndroid } from './project.mjs';

const [only, ...args] = process.argv.slice(2);

main(async () => {
  await ensurePackages();
  if (!only) {
    await run('biome', ['ci', '--error-on-warnings']);
    await run('node', ['scripts/lint/structure.mjs']);
    await run('tsc', []);
    await run('jest', ['--silent']);
  }
  if (only !== 'browser') await runOnAndroid(args);
  if (only !== 'android') await runInBrowser(['--config', 'e2e/playwright.config.ts', ...args]);
});
