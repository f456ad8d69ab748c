// Release builds of "app", or of an entry file in `bench/`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run, webBuild } from '../project.mjs';

/** Returns the folder to serve. */
export async function buildForWeb(name) {
  if (name === 'app') return webBuild();
  const folder = join(root, 'dist', `bench-${name}`);
  // Under `_expo`, the browser caches the script and its compiled code, as it does the app's.
  const script = '/_expo/index.js';
  mkdirSync(join(folder, '_expo'), { recursive: true });
  await bundle('web', name, join(folder, script), ['--assets-dest', folder]);
  const style = 'html,body,#root{height:100%;margin:0}#root{display:flex;flex-direction:column}';
  writeFileSync(
    join(folder, 'index.html'),
    `<!doctype html><meta name="viewport" content="width=device-width"><style>${style}</style><div id="root"></div><script src="${script}" defer></script>`,
  );
  return folder;
}

const hermesc = { darwin: 'osx-bin/hermesc', linux: 'linux64-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** Returns the Hermes bytecode file, made as Gradle makes it: from an unminified bundle, and without debug tables. */
export async function buildForAndroid(name) {
  const script = join(root, 'dist', `bench-${name}.js`);
  const file = join(root, 'dist', `bench-${name}.hbc`);
  await bundle('android', name, script, ['--minify', 'false']);
  const compiler = join(root, 'node_modules', 'hermes-compiler', 'hermesc', hermesc[process.platform]);
  await run(compiler, ['-w', '-emit-binary', '-O', '-output-source-map', '-out', file, script]);
  return file;
}

function bundle(platform, name, output, more) {
  const entry = name === 'app' ? 'index.ts' : `bench/${name}.tsx`;
  const options = { platform, 'entry-file': entry, 'bundle-output': output, dev: false };
  const args = Object.entries(options).flatMap(([option, value]) => [`--${option}`, String(value)]);
  return run('expo', ['export:embed', ...args, ...more], { env: { CI: '1' }, stdio: 'ignore' });
}
