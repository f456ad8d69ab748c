import { framesDuring, reportFrames, signIn, slowDown } from './steps.mjs';

const total = 1000;

/**
 * Stretches the demo's first page to 1,000 products, each with a picture URL of its own, so that none is cached. The
 * pictures are JPEGs, as a real catalogue's are: the browser would parse the demo's SVG drawings on its main thread.
 */
async function serveLongList(route) {
  const body = route.request().postDataJSON();
  const response = await route.fetch({ postData: { ...body, page_number: 1 } });
  const json = await response.json();
  const data = json.data.map((row, index) => {
    const number = (body.page_number - 1) * body.page_size + index + 1;
    const image_url = new URL(`/files/window-winter.jpg?${number}`, row.image_url).href;
    return { ...row, the_sku_name: `Product ${number}`, image_url };
  });
  await route.fulfill({ json: { ...json, data, total } });
}

/** Scrolls the shop's grid from the first product to the last, loading its 50 pages on the way. */
export async function scrollProductGrid(page, url) {
  await page.route('**/bring_admin_store_products', serveLongList);
  await signIn(page, url, { app: 'b2b' });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByRole('button', { name: /^Search for Products/ }).click();
  await page.getByRole('searchbox').fill('DV');
  await page.keyboard.press('Enter');
  const firstProduct = await page.getByText('Product 1', { exact: true }).elementHandle();

  await slowDown(page);
  const frames = await framesDuring(page, () => firstProduct.evaluate(scrollToEnd));
  await page.getByText(`Product ${total}`, { exact: true }).waitFor({ timeout: 5000 });
  reportFrames('Scrolling a grid of 1,000 products', frames);
}

/** Runs in the page. Frames spent waiting for a page count too. */
async function scrollToEnd(element) {
  let list = element;
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  const isAtEnd = () => list.scrollTop + list.clientHeight >= list.scrollHeight - 10;
  while (!isAtEnd() || !list.textContent.includes('Product 1000')) {
    // As far as a fast fling goes in a frame.
    list.scrollTop += 100;
    await new Promise(requestAnimationFrame);
  }
}
