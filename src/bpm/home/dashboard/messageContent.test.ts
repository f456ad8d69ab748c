import { messageContent } from './messageContent';

test.each([
  [1, 'https://shop.test/plan.pdf', 'pdf'],
  [2, 'https://shop.test/news', 'page'],
  [2, 'https://shop.test/window.jpg?size=l', 'picture'],
  [2, 'https://shop.test/WINDOW.JPG', 'page'],
  [3, '<h1>Open on Sunday</h1>', 'html'],
  [5, 'https://shop.test', 'nothing'],
])('a message of kind %s with "%s" is shown as %s', (newsmode, newsmodeUrl, as) => {
  expect(messageContent({ newsmode, newsmodeUrl })).toEqual({ as, source: newsmodeUrl });
});
