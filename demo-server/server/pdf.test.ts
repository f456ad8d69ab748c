/*
 * Checks the structure of a generated PDF by reading it back as text.
 */
import { pdf } from './pdf';

test('a long document has several pages, escaped text and a cross-reference table that points at its objects', () => {
  const lines = Array.from({ length: 50 }, (_, index) => [`Café (${index})`, '₹10']);
  // Latin-1 maps each byte to one character, so the byte offsets in the file work as string
  // indexes.
  const text = pdf('Invoice', lines).toString('latin1');
  expect(text).toContain('/Count 2');
  expect(text).toMatch(/\(Café \\\(49\\\) +Rs\.10\)/);
  expect(text.slice(Number(/startxref\n(\d+)/.exec(text)?.[1]))).toMatch(/^xref/);
  const targets = [...text.matchAll(/^(\d{10}) 00000 n/gm)].map(
    ([, offset]) => text.slice(Number(offset)).split('\n')[0],
  );
  expect(targets).toEqual([1, 2, 3, 4, 5, 6, 7, 8].map((id) => `${id} 0 obj`));
});
