// npm start: the app in the browser with the demo tenant behind it. npm run dev: the same with live reload.
import { ensurePackages, main, start, startDemo, webBuild } from './project.mjs';

const live = process.argv.includes('--live');
const port = Number(process.env.PORT) || 4300;

main(async () => {
  await ensurePackages();
  const demo = await (live ? startLive() : startDemo({ port, webRoot: await webBuild() }));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, demo.stop);
  await demo.ended;
});

/** Expo's development server has the app's port, the demo tenant the next. */
async function startLive() {
  const demo = await startDemo({ port: port + 1, appUrl: `http://127.0.0.1:${port}` });
  const expo = start('expo', ['start', '--web', '--port', String(port)], { env: { EXPO_PUBLIC_DEMO_URL: demo.url } });
  expo.on('exit', demo.stop);
  return { ...demo, stop: () => expo.kill() };
}
