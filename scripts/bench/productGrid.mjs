import { once } from 'node:events';
import { createServer } from 'node:http';
import { framesDuring, median, reportFrames, signIn, slowDown } from './steps.mjs';

const total = 1000;
const photoSize = { width: 1080, height: 1350 };

/** Scrolls the shop's grid from the first product to the last, loading its 50 pages and their photos on the way. */
export async function scrollProductGrid({ open }) {
  const page = await open('app');
  const photos = await servePhotos(page);
  try {
    await page.addInitScript(stretchList, { total, photosUrl: photos.url });
    await signIn(page, { app: 'b2b' });
    const loaded = await page.evaluateHandle(collectLoaded, photos.url);
    await page.getByRole('tab', { name: 'Shop' }).click();
    await page.getByRole('button', { name: /^Search for Products/ }).click();
    await page.getByRole('searchbox').fill('DV');
    await page.keyboard.press('Enter');
    const firstProduct = await page.getByText('Product 1', { exact: true }).elementHandle();

    await stopRecordingNetwork(page);
    await slowDown(page);
    const frames = await framesDuring(page, () => firstProduct.evaluate(scrollToEnd, `Product ${total}`));
    reportFrames('Scrolling a grid of 1,000 products', frames);
    // Frames are cheap while the cells are blank, so the result counts only if nearly all photos arrived in time.
    const count = await loaded.evaluate((urls) => urls.size);
    console.log(`  ${count} photos loaded meanwhile, ${photoSize.width} x ${photoSize.height}, ${photos.kilobytes} KB`);
  } finally {
    photos.stop();
  }
}

/**
 * While Playwright records the network, the page's garbage collector copies every photo it frees into the inspector's
 * buffer, which stalls it for up to a second. No public call turns that off, and `page.route` stops working with it.
 */
const stopRecordingNetwork = (page) =>
  page._connection.toImpl(page).delegate._mainFrameSession._client.send('Network.disable');

/** Runs in the page: stretches the demo's first page of products to `total`. */
function stretchList({ total, photosUrl }) {
  const send = globalThis.fetch;
  globalThis.fetch = async (url, request) => {
    if (!String(url).endsWith('/bring_admin_store_products')) return send(url, request);
    const body = JSON.parse(request.body);
    const response = await send(url, { ...request, body: JSON.stringify({ ...body, page_number: 1 }) });
    const json = await response.json();
    const data = json.data.map((row, index) => {
      const number = (body.page_number - 1) * body.page_size + index + 1;
      return { ...row, the_sku_name: `Product ${number}`, image_url: `${photosUrl}/${number}.jpg` };
    });
    return Response.json({ ...json, data, total });
  };
}

/** A picture host. Its 24 photos take turns; the browser caches by URL, so it fetches and decodes each product's. */
async function servePhotos(page) {
  const photos = [];
  for (let hue = 0; hue < 360; hue += 15) {
    photos.push(Buffer.from(await page.evaluate(makePhoto, { ...photoSize, hue }), 'base64'));
  }
  const server = createServer(({ url }, response) => {
    const number = Number.parseInt(url.slice(1), 10);
    response.writeHead(200, { 'Content-Type': 'image/jpeg' }).end(photos[number % photos.length]);
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  return {
    url: `http://127.0.0.1:${server.address().port}`,
    kilobytes: Math.round(median(photos.map(({ length }) => length)) / 1024),
    stop: () => server.close().closeAllConnections(),
  };
}

/** Runs in the page: a JPEG in Base64, with enough grain to be as large and as slow to decode as a product photo. */
function makePhoto({ width, height, hue }) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  context.fillStyle = `hsl(${hue} 45% 55%)`;
  context.fillRect(0, 0, width, height);
  const pixels = context.getImageData(0, 0, width, height);
  for (let at = 0; at < pixels.data.length; at += 4) {
    const grain = (Math.random() - 0.5) * 16;
    for (let channel = 0; channel < 3; channel++) pixels.data[at + channel] += grain;
  }
  context.putImageData(pixels, 0, 0);
  return canvas.toDataURL('image/jpeg', 0.8).split(',')[1];
}

/** Runs in the page: the URLs of the photos that load while their cell still shows them. */
function collectLoaded(photosUrl) {
  const urls = new Set();
  document.addEventListener('load', ({ target }) => target.src?.startsWith(photosUrl) && urls.add(target.src), true);
  return urls;
}

/** Runs in the page. Frames spent waiting for a page count too. */
async function scrollToEnd(element, lastName) {
  let list = element;
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  const isAtEnd = () => list.scrollTop + list.clientHeight >= list.scrollHeight - 10;
  while (!isAtEnd() || !list.textContent.includes(lastName)) {
    // As far as a fast fling goes in a frame.
    list.scrollTop += 100;
    await new Promise(requestAnimationFrame);
  }
}
