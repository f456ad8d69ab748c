// npm start: the app in the browser with the demo tenant behind it. npm run dev: the same with live reload.
import { ensurePackages, main, start, startDemo, webBuild } from './project.mjs';

const live = process.argv.includes('--live');
const port = Number(process.env.PORT) || 4300;

main(async () => {
  await ensurePackages();
  const demo = await startDemo({ port, webRoot: live ? undefined : await webBuild() });
  if (live) {
    const expo = start('expo', ['start', '--web', '--port', String(port + 1)], {
      env: { EXPO_PUBLIC_DEMO_URL: demo.url },
    });
    expo.on('exit', demo.stop);
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, demo.stop);
  await demo.ended;
});
