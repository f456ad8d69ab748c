import { isWebAddress } from './links';

test.each([
  ['https://files/1.pdf', true],
  ['HTTP://files/1.mp4', true],
  ['file:///data/user/0/app/databases/store', false],
  ['content://media/1', false],
  ['javascript:alert(1)//https://', false],
  ['', false],
  [undefined, false],
])('%s may be shown: %s', (address, isShown) => {
  expect(isWebAddress(address)).toBe(isShown);
});
