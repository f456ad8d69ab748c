import { reportFrames, slowDown } from './steps.mjs';

export async function scrollRows({ open }) {
  const page = await open('rows');
  await page.goto('/');
  await page.getByText('Opening checklist 1', { exact: true }).waitFor();
  await slowDown(page);
  const frames = await page.evaluate(async () => {
    const list = [...document.querySelectorAll('div')].find(
      (element) => element.scrollHeight > 50_000 && getComputedStyle(element).overflowY !== 'visible',
    );
    const lengths = [];
    let last = performance.now();
    while (list.scrollTop + list.clientHeight < list.scrollHeight - 10 && lengths.length < 3000) {
      // As far as a fast fling goes in a frame.
      list.scrollTop += 100;
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      lengths.push(now - last);
      last = now;
    }
    return lengths;
  });
  reportFrames('Scrolling 5,000 rows', frames);
}
