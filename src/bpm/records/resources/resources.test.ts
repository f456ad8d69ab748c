import { isPdf } from '@/core/files/FilePreview';
import { fileNameOf, previewOf } from './resources';

test.each([
  ['https://files.test/docs/Manual.PDF?token=a/b', 'Manual.PDF', true],
  ['https://files.test/o/docs%2F..%2Fshop%20window.jpg?alt=media', 'shop window.jpg', false],
  ['https://files.test/get?name=100%.pdf', 'get', true],
  ['https://files.test/50%.png', '50%.png', false],
])('the file name and kind of %s', (address, name, pdf) => {
  expect([fileNameOf(address), isPdf(previewOf(address))]).toEqual([name, pdf]);
});
