// npm test: everything that must hold before a change lands. npm run e2e -- NAME: only the browser tests.
import { ensurePackages, main, run, runPlaywright } from './project.mjs';

const onlyE2e = process.argv[2] === 'e2e';

main(async () => {
  await ensurePackages();
  if (!onlyE2e) {
    await run('biome', ['ci', '--error-on-warnings']);
    await run('node', ['scripts/lint/structure.mjs']);
    await run('tsc', []);
    await run('jest', ['--silent']);
  }
  await runPlaywright(['--config', 'e2e/playwright.config.ts', ...process.argv.slice(3)]);
});
