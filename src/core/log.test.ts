import { messageOf } from './log';

test('anything thrown has a message', () => {
  expect([messageOf(new Error('gone')), messageOf('text'), messageOf(undefined)]).toEqual([
    'gone',
    'text',
    'undefined',
  ]);
});
