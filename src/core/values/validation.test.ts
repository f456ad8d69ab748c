import { CheckForValidation } from './validation';

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
});

type Kind = Parameters<typeof CheckForValidation>[0];

const cases: [kind: Kind, passes: unknown[], fails: unknown[]][] = [
  ['String', ['a', [0]], [5, '', [], null, undefined, { length: 1 }]],
  ['StringD', ['', 0, false], [null, undefined]],
  ['Number', [1, '0', '', '0x1F', [], [5]], [0, 'abc', Number.NaN, null, undefined, {}, [1, 2]]],
  ['NumberD', [0, '0', '1e3'], ['abc', null, undefined]],
  ['NumberString', ['12', ' 1.5 '], ['12abc', ' ', '', 12]],
  ['Array', [[], 'anything'], [null, undefined]],
  ['Object', [{ a: 1 }], [{}, [], [1], 'a', 5, null, undefined]],
  [
    'Date',
    [undefined, 0, new Date(), '2024-02-29', '2024-10', '2024-05-01T10:00:00'],
    ['', null, '2024-02-30', '2024-13', 'soon', {}],
  ],
];

test.each(cases)('%s', (kind, passes, fails) => {
  expect(passes.filter((value) => !CheckForValidation(kind, value))).toEqual([]);
  expect(fails.filter((value) => CheckForValidation(kind, value))).toEqual([]);
});

test('a field name belongs to its record', () => {
  expect(CheckForValidation('Field', 'a', { a: 1 })).toBe(true);
  expect(CheckForValidation('Field', 'b', { a: 1 })).toBe(false);
  expect(CheckForValidation('Field', 'a', null as unknown as object)).toBe(false);
});

test('what fails inside a check is invalid', () => {
  const ring: { self?: object } = {};
  ring.self = ring;
  expect(CheckForValidation('Object', ring)).toBe(false);
  expect(CheckForValidation('Text' as Kind, 'a')).toBe(false);
});
