import { failure } from '@/core/backend/result';
import { stockFailure } from './stockFailure';

test.each([
  ['damage', 'KANDREL', ['Locked', 'Later'], 'From YTR: Locked'],
  ['damage', 'MARVEN Brands', null, 'From QMS: '],
  ['damage', 'OTHER', ['Locked'], 'Something went wrong !!'],
  ['inventory', 'KANDREL', ['Locked'], 'From YTR: Locked'],
  ['inventory', 'MARVEN Brands', ['Locked'], 'Something went wrong !!'],
] as const)('a failed %s look-up of %s', (lookup, company, messages, text) => {
  expect(stockFailure(lookup, company, failure('refused', 'Refused', { messages }))).toBe(text);
});
