// npm test: everything that must hold before a change lands. npm run walk -- NAME: only the browser walks.
import { ensureChromium, ensurePackages, main, run, startDemo, webBuild } from './project.mjs';

const onlyWalks = process.argv[2] === 'walks';

main(async () => {
  await ensurePackages();
  const chromium = ensureChromium();
  if (!onlyWalks) {
    await run('biome', ['ci', '--error-on-warnings']);
    await run('tsc', []);
    await run('jest', ['--silent']);
  }
  const demo = await startDemo({ port: 0, webRoot: await webBuild(), quiet: true });
  try {
    await run('playwright', ['test', '--config', 'walks/playwright.config.ts', ...process.argv.slice(3)], {
      env: { CHROMIUM: chromium, WALK_URL: demo.url },
    });
  } finally {
    demo.stop();
  }
});
