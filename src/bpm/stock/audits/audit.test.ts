/*
 * Checks which steps each audit status offers, and that a search within a style reads beyond the
 * first page. The backend is replaced by a mocked `fetch` that records each request body.
 */
import { SetGlobalConstants } from '@/core/session/session';
import { userData } from '@/core/session/user';
import { loadStyleLines, offersOf } from './audit';

test.each([
  [1, ['counting']],
  [2, ['counting']],
  [3, ['variances', 'mail', 'stockUpdate']],
  [4, ['variances', 'mail']],
  [5, ['counting', 'variances']],
])('status %i offers %j', (status, expected) => {
  // Keeps the names whose value is true, in the order `offersOf` returns them, so the expected
  // lists must keep that order too.
  expect(Object.entries(offersOf(status)).flatMap(([name, isOffered]) => (isOffered ? [name] : []))).toEqual(expected);
});

test("a search among a style's SKUs covers all its pages", async () => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db', UserData: userData({ CompanyCode: 'DV' }) });
  const pages = [[{ the_sku: 'RED-S' }, { the_sku: 'BLUE-S' }], [{ the_sku: 'RED-M' }]];
  const bodies: string[] = [];
  global.fetch = jest.fn(async (_, request) => {
    // `push` returns the new length, so the first request gets page 0 of the array and the second
    // gets page 1.
    const Data = pages[bodies.push(String(request?.body)) - 1];
    return new Response(JSON.stringify({ api_status_id: 200, Data, total_count: 3, voucher_status: '2' }));
  });

  const page = await loadStyleLines(
    { flag: 'Variants', styleId: 7, styleCode: 'ST7', stockAuditGuid: 'g', stockAuditId: 1, facilityId: 4 },
    { page: 1, size: 2, search: 'red' },
  );
  // Three lines are loaded and BLUE-S is filtered out, hence a total of 2. The status arrives as
  // the text '2' and must come out as a number.
  expect(page).toMatchObject({ total: 2, rows: [{ the_sku: 'RED-S', status: 2 }, { the_sku: 'RED-M' }] });
  expect(bodies[1]).toBe(
    '{"guid":"g","row_id":7,"search_text":"ST7","page_number":2,"page_limit":2,"company_code":"DV","facility_row_id":4}',
  );
});
