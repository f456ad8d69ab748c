import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, resolve } from 'node:path';
import { garmentPictures } from '../modules/catalogue/pictures';
import { shopFrontPictures } from '../modules/catalogue/shopFronts';
import { chartsService } from '../modules/chartsService';
import { agent } from '../modules/chat/agent';
import { mapsService } from '../modules/maps/service';
import { linkedPage } from '../modules/portal/pages';
import { bannerPictures } from '../modules/shop/banners';
import { sampleLabel } from '../modules/stock/inventory';
import { backend } from './backend';
import { cloudAuth, cloudTokens } from './cloud/auth';
import { serveCloudDatabase } from './cloud/database';
import { cloudStorage } from './cloud/storage';
import { configuration } from './configuration';
import { guids } from './guids';
import { folder, readCall, type Service, send } from './http';
import { webApp } from './webApp';

const installed = (file: string) => dirname(require.resolve(file));

const jQueryFiles = folder(installed('jquery/dist/jquery.js'));

const services: Record<string, Service> = {
  '/configuration/': configuration,
  '/guid/': guids,
  '/t/': backend,
  '/agent/': agent,
  '/maps/api/': mapsService,
  '/charts/': chartsService,
  // Where the cloud project's SDK looks for its emulators.
  '/identitytoolkit.googleapis.com/': cloudAuth,
  '/securetoken.googleapis.com/': cloudTokens,
  '/v0/b/': cloudStorage,
  '/files/': folder(resolve(__dirname, '../files')),
  '/pictures/': folder(resolve(__dirname, '../files/pictures')),
  '/garments/': garmentPictures,
  '/shop-fronts/': shopFrontPictures,
  '/banners/': bannerPictures,
  '/labels/': sampleLabel,
  '/sounds/': folder(resolve(__dirname, '../files/sounds')),
  '/portal/': folder(resolve(__dirname, '../modules/portal/static')),
  '/pages/': linkedPage,
  '/highcharts/': folder(installed('highcharts/highcharts.js')),
  '/jquery/': (path, call) => jQueryFiles(path.replace('-2.1.4', ''), call),
};

/** Starts the demo tenant on the loopback address; port 0 takes a free one. */
export async function startDemo({ port, webRoot }: { port: number; webRoot?: string }) {
  const app = webRoot ? webApp(resolve(webRoot)) : undefined;

  const server = createServer(async (request, response) => {
    const call = await readCall(request).catch(() => undefined);
    if (!call) return; // The client went away half-way.
    if (call.method === 'OPTIONS') return send(response, call, { status: 204, body: '' });
    const { pathname } = call.url;
    const prefix = Object.keys(services).find((start) => pathname.startsWith(start));
    const service = prefix ? services[prefix] : app;
    try {
      const reply = await service?.(pathname.slice(prefix?.length ?? 1), call);
      send(response, call, reply ?? { status: 404, type: 'text/plain', body: `Nothing at ${pathname}` });
    } catch (error) {
      console.error(call.method, pathname, error);
      send(response, call, { status: 500, type: 'text/plain', body: String(error) });
    }
  });

  await new Promise<void>((listening, failed) => {
    server.once('error', failed).listen(port, '127.0.0.1', listening);
  });
  const closeDatabase = serveCloudDatabase(server);
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${taken}`,
    port: taken,
    close: () =>
      new Promise<void>((closed) => {
        server.close(() => closed());
        closeDatabase();
        server.closeAllConnections();
      }),
  };
}
