import { chartsService } from '../../demo-server/modules/chartsService';
import { mapsService } from '../../demo-server/modules/maps/service';
import { backend } from '../../demo-server/server/backend';
import { configuration } from '../../demo-server/server/configuration';

const services = Object.entries({
  '/t/': backend,
  '/configuration/': configuration,
  '/maps/api/': mapsService,
  '/charts/': chartsService,
});

/** A `fetch` served by the demo backend in this process. */
export async function demoFetch(address: RequestInfo | URL, { method = 'GET', headers, body }: RequestInit = {}) {
  const url = new URL(String(address));
  const [prefix = '', service] = services.find(([start]) => url.pathname.startsWith(start)) ?? [];
  const reply = await service?.(url.pathname.slice(prefix.length), {
    method,
    url,
    origin: url.origin,
    headers: Object.fromEntries(new Headers(headers)),
    body: Buffer.from(String(body ?? '')),
  });
  return new Response(String(reply?.body ?? ''), { status: reply ? reply.status : 404 });
}
