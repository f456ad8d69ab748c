// npm run screens -- [--nulls] [--failing] [--small] [SCREEN or module folder ...]: saves pictures in screenshots/.
import { parseArgs } from 'node:util';
import { ensurePackages, main, runInBrowser } from './project.mjs';

main(async () => {
  const flag = { type: 'boolean' };
  const { values, positionals } = parseArgs({
    options: { nulls: flag, failing: flag, small: flag },
    allowPositionals: true,
  });
  await ensurePackages();
  await runInBrowser(['--config', 'e2e/screens/screenshots.config.ts'], {
    SCREENS: JSON.stringify({ names: positionals, ...values }),
  });
});
