let scanner: typeof import('./handScanner');
beforeEach(() => {
  jest.isolateModules(() => {
    scanner = require('./handScanner');
  });
});

test.each([
  { typed: 'by a scanner', code: '2000000021133', firstKey: 20, lastKey: 1, expected: true },
  { typed: 'by a slow scanner', code: '2000000021133', firstKey: 450, lastKey: 35, expected: true },
  { typed: 'in one piece, with Enter right behind it', code: '2000000021133', firstKey: 8, lastKey: 8, expected: true },
  { typed: 'by pasting it and tapping Enter', code: '2000000021133', firstKey: 300, lastKey: 300, expected: false },
  { typed: 'by a quick typist', code: 'BIN-1', firstKey: 350, lastKey: 60, expected: false },
  { typed: 'with two thumbs', code: '12', firstKey: 60, lastKey: 30, expected: false },
])('a code that was typed $typed: $expected', ({ code, firstKey, lastKey, expected }) => {
  scanner.noteTyping(code, firstKey, lastKey);
  expect(scanner.hasHandScanner()).toBe(expected);
});
