import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildForAndroid, buildForWeb } from './builds.mjs';
import { reportAgainstBlank } from './steps.mjs';

const kilobytes = (file) => statSync(file).size / 1024;

export async function compareSizes() {
  const web = async (name) => firstScriptsSize(await buildForWeb(name));
  const android = async (name) => kilobytes(await buildForAndroid(name));
  reportAgainstBlank('First scripts in the browser, KB', await web('app'), await web('blank'));
  reportAgainstBlank('Android bytecode, KB', await android('app'), await android('blank'));
}

function firstScriptsSize(folder) {
  const scripts = readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script src="([^"]+)"/g);
  return [...scripts].reduce((total, [, path]) => total + kilobytes(join(folder, path)), 0);
}
