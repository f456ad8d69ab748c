import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { demoPassword, demoUsers } from '../modules/organisation/data';
import { contentType, folder, type Reply, type Service } from './http';
import { appKeys } from './tenants';

const noCache = { 'Cache-Control': 'no-cache' };

/** Only the browser knows its width. A phone's `innerWidth` can exceed its screen until the page is laid out. */
const wideWindowRedirect =
  "<script>if (self === top && Math.min(innerWidth, screen.width) >= 760) location.replace('/desktop')</script>";

/** Serves the web build. In a wide window the app runs in a phone-sized frame, beside the app keys and users. */
export function webApp(root: string): Service {
  // The names of these files contain their hash.
  const bundles = folder(root, { 'Cache-Control': 'max-age=31536000, immutable' });
  const assets = folder(root, noCache);
  return async (path, call) => {
    const file = path && path !== 'index.html' && (await (path.startsWith('_expo/') ? bundles : assets)(path, call));
    if (file) return file;
    const index = await readFile(join(root, 'index.html'), 'utf8');
    return page(
      path === 'desktop' ? await desktopPage(index) : index.replace('</head>', `${wideWindowRedirect}</head>`),
    );
  };
}

async function desktopPage(index: string) {
  const values: Record<string, string> = {
    name: /<title>(.*?)<\/title>/.exec(index)?.[1] ?? '',
    appKeys: definitions(appKeys),
    users: definitions(demoUsers),
    password: demoPassword,
  };
  const template = await readFile(join(__dirname, 'desktop.html'), 'utf8');
  return template.replace(/{{(\w+)}}/g, (_, name: string) => values[name] ?? '');
}

const definitions = (entries: Record<string, string>) =>
  Object.entries(entries)
    .map(([term, text]) => `<div><dt><code>${term}</code></dt><dd>${text}</dd></div>`)
    .join('');

const page = (body: string): Reply => ({ type: contentType('page.html'), headers: noCache, body });
