/*
 * Checks the double Base64 in both directions, and what decoding gives for other input.
 */
import { GetDecodeString, GetEncodeString } from './encoding';

test('a text is encoded twice, and decodes again', () => {
  expect(GetEncodeString('http://a.b/')).toBe('YUhSMGNEb3ZMMkV1WWk4PQ==');
  expect(GetDecodeString('YUhSMGNEb3ZMMkV1WWk4PQ==')).toBe('http://a.b/');
  // The sign's UTF-8 bytes E2 82 B9 become 4oK5 in the first round; btoa throws on the bare sign.
  expect(GetEncodeString('₹')).toBe(btoa('4oK5'));
});

test('a value that is not an encoded text stays, or is empty', () => {
  jest.spyOn(console, 'log').mockImplementation();
  expect([
    GetDecodeString(''),
    GetDecodeString(123),
    GetDecodeString(undefined),
    GetDecodeString('not coded!'),
  ]).toEqual(['', 123, undefined, '']);
});
