import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { modules } from '.';
import { serviceOperations } from './chartsService/operations';

const root = join(__dirname, '../../src');
const source = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((path) => /(?<!\.test|samples)\.tsx?$/.test(path))
  .map((path) => readFileSync(join(root, path), 'utf8'))
  .join('\n');

const served = new Set([
  'voucher_list_data',
  ...Object.keys(serviceOperations),
  ...modules
    .flatMap(({ operations = [], publicOperations = {}, byVoucherType = {} }) => [
      ...operations,
      publicOperations,
      ...Object.values(byVoucherType),
    ])
    .flatMap((group) => Object.keys(group)),
]);

/** Where the app names an operation. A name in a table is recognised only by its key or by its verb. */
const namings = [
  /(?<![\w.])(?:post|get|write|perform|(?:POST|GET)APICALL\w*)\(\s*'(\w+)'/g,
  /[oO]peration(?::| =) '(\w+)'/g,
  /'((?:(?:bring|get|load|insert|update)_|Bring)\w+)'/g,
];

test('the demo tenant serves every operation that the app names', () => {
  const named = namings.flatMap((naming) => [...source.matchAll(naming)].map(([, name = '']) => name));
  expect(named).toContain('insertposorder');
  expect(named.filter((name) => !served.has(name))).toEqual([]);
});

test('the demo tenant serves no operation that the app never names', () => {
  // The first is for the browser tests; the app puts the other two together.
  expect([...served].filter((name) => !source.includes(`'${name}'`)).sort()).toEqual([
    '_chat_notifications',
    'insert_cart_item',
    'insert_wishlist_item',
  ]);
});
