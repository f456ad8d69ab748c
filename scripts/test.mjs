// npm test: everything that must hold before a change lands. npm run e2e -- NAME: only the browser tests.
import { ensureChromium, ensurePackages, main, run, startDemo, webBuild } from './project.mjs';

const onlyE2e = process.argv[2] === 'e2e';

main(async () => {
  await ensurePackages();
  const chromium = ensureChromium();
  if (!onlyE2e) {
    await run('biome', ['ci', '--error-on-warnings']);
    await run('tsc', []);
    await run('jest', ['--silent']);
  }
  const demo = await startDemo({ port: 0, webRoot: await webBuild(), quiet: true });
  try {
    await run('playwright', ['test', '--config', 'e2e/playwright.config.ts', ...process.argv.slice(3)], {
      env: { CHROMIUM: chromium, E2E_URL: demo.url },
    });
  } finally {
    demo.stop();
  }
});
