import { currentUser, SetGlobalConstants } from '@/core/session/session';
import { scannedLine } from './lines';
import { submissions, verify } from './submissions';

const shirtDetails = { itemId: 11, diff2: 32, style: null };
const lines = [{ ...scannedLine(shirtDetails, 'S', 'A'), units: 3 }, scannedLine({ itemId: 'cap' }, 'C', 'B')];
const store = '"facility_guid":"g","company_code":"DV"';
const shirt = '"itemId":11,"diff2":32,"style":null,"barcode":"S","units":3,"binId":"A"';
const cap = '"itemId":"cap","barcode":"C","units":1,"binId":"B"';

/** Bin A holds 2 units of everything, and bin B none. */
function stubStock(unknownBin?: string) {
  global.fetch = jest.fn(async (_, request) => {
    const { binId } = JSON.parse(String(request?.body));
    const refusal = { api_status_id: 500, messages: ['No such bin', 'Sorry'] };
    const reply = binId === unknownBin ? refusal : { api_status_id: 200, units: binId === 'A' ? 2 : 0 };
    return { text: async () => JSON.stringify(reply) } as Response;
  });
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ DBName: 'db', UserData: { ...currentUser(), StoreGuid: 'g', CompanyCode: 'DV' } });
});

test.each([
  [
    'transfer',
    {
      S: `{${store},"fromBinId":"F","toBinId":"T","itemId":11,"units":3,"priority":1}`,
      C: `{${store},"fromBinId":"F","toBinId":"T","itemId":"cap","units":1,"priority":1}`,
    },
    [
      [2, -3],
      [0, -1],
    ],
  ],
  [
    'pick',
    {
      SC: '{"guid_id":"o","order_items":[{"item_id":"11","bin_id":"A","picked_quantity":3},{"item_id":"cap","bin_id":"B","picked_quantity":1}]}',
    },
    [[undefined, 4]],
  ],
  ['add', { SC: `{${store},"binId":"T","items":[{${shirt}},{${cap}}]}` }, [[undefined, 3]]],
  ['reduce', { S: `{${store},"binId":"T","itemId":11,"units":3,"barcode":"S","priority":1}` }, [[2, -3]]],
  ['replace', { SC: `{${store},"binId":"T","items":[{${shirt},"availUnits":2},{${cap},"availUnits":0}]}` }, [[2, 1]]],
] as const)(
  'the requests of %s by the codes they take off the list, and their effects',
  async (name, bodies, effects) => {
    stubStock();
    const { batches, verifies } = submissions[name];
    const sent = batches(await verify(lines, verifies), { fromBinId: 'F', toBinId: 'T', orderGuid: 'o' });
    const codesOf = (batch: (typeof sent)[number]) => batch.lines.map(({ barcode }) => barcode).join('');
    expect(sent.map((batch) => [codesOf(batch), JSON.stringify(batch.body)])).toEqual(Object.entries(bodies));
    expect(sent.map(({ effect }) => [effect.before, effect.change])).toEqual(effects);
  },
);

test.each([
  ['transfer', undefined, [undefined, undefined]],
  ['pick', 'B', [undefined, 'No such bin']],
  ['reduce', undefined, ['Avail units is only 2', 'Avail units is only 0']],
  ['reduce', 'A', ['No such bin', 'Avail units is only 0']],
] as const)('the verification of %s, with the unknown bin %s', async (name, unknownBin, problems) => {
  stubStock(unknownBin);
  expect((await verify(lines, submissions[name].verifies)).map(({ problem }) => problem)).toEqual(problems);
});
