/*
 * Checks the lookups on a small list, on a missing list and on enum records. The misses matter as
 * much as the hits, since callers tell "not found" from "no list" by the value they get.
 */
import { EnumTypes } from '@/core/constants/enums';
import {
  ConvertEnumToObjectArray,
  GetCorrespondingFieldValue,
  GetCorrespondingId,
  GetCorrespondingIndex,
  GetCorrespondingKey,
  GetCorrespondingName,
  GetCorrespondingObject,
  GetJsonObjectKeysValues,
} from './lookups';

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
});

/**
 * The id 1 occurs twice on purpose, to show which row is taken.
 */
const rows = [
  { id: 1, name: 'A', code: 'first' },
  { id: 2, name: 'B', code: 'second' },
  { id: 1, name: 'C', code: 'third' },
];

test('the last match wins, and numbers never match texts', () => {
  expect(GetCorrespondingName(rows, 1)).toBe('C');
  expect(GetCorrespondingName(rows, '1')).toBe('');
  // Matches on code and returns the id: the third argument names the field searched, the fourth
  // the field wanted.
  expect(GetCorrespondingName(rows, 'second', 'code', 'id')).toBe(2);
  expect(GetCorrespondingId(rows, 'B')).toBe(2);
  expect(GetCorrespondingFieldValue(rows, 1, 'id', 'code')).toBe('third');
  expect(GetCorrespondingObject(rows, 1)).toBe(rows[2]);
  expect(GetCorrespondingIndex(rows, 1)).toBe(2);
});

test('each lookup has its own "none", and a missing list gives false', () => {
  const lookups: [(list: typeof rows | undefined) => unknown, unknown][] = [
    [(list) => GetCorrespondingName(list, 9), ''],
    [(list) => GetCorrespondingId(list, 'Z'), 0],
    [(list) => GetCorrespondingFieldValue(list, 9, 'id', 'name', 'none'), 'none'],
    [(list) => GetCorrespondingObject(list, 9), ''],
    [(list) => GetCorrespondingIndex(list, 9), -1],
  ];
  for (const [look, none] of lookups) {
    // Without a list the search throws, and the lookup turns that into false.
    expect([look(rows), look(undefined)]).toEqual([none, false]);
  }
});

test('an enum number turns back into its last name', () => {
  expect(GetCorrespondingKey(EnumTypes.MobileModuleType, 25)).toBe('Damage_update');
  expect(GetCorrespondingKey(EnumTypes.BACK_STORE_SR_STATUS, 3)).toBe('');
  // Object.entries throws on undefined, hence false; a number that no name holds gives ''.
  expect(GetCorrespondingKey(undefined, 3)).toBe(false);
});

test('records turn into lists', () => {
  // A list's positions serve as ids, parsed from the keys "0" and "1" into numbers.
  expect(ConvertEnumToObjectArray(['Cash', 'Card'])).toEqual([
    { id: 0, name: 'Cash' },
    { id: 1, name: 'Card' },
  ]);
  expect(GetJsonObjectKeysValues('both', { a: 1, b: 2 })).toEqual({ keys: ['a', 'b'], values: [1, 2] });
  expect(GetJsonObjectKeysValues('keys', { a: 1 })).toEqual({ keys: ['a'] });
});
