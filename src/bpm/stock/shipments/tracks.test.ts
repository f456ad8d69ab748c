import { shipmentLeg, tracksOf } from './tracks';

const store = { StoreCode: 'S', StoreName: 'Own store' };

/** "A>B" is a leg from A to B. */
function leg(route: string, fields: object = {}) {
  const [from, to] = route.split('>');
  const ends = { sourceLocId: from, sourceLocName: from?.toLowerCase(), destinationLocId: to };
  return shipmentLeg({ ...ends, destinationLocName: to?.toLowerCase(), ...fields });
}

test.each([
  ['no legs', 'A', [], []],
  ['no leg from the source', 'A', ['B>S'], []],
  ['one origin, with all legs as received', 'A', ['X>Y', 'A>B', 'B>C', 'C>S'], ['x(X) a(A) b(B) c(C) s(S)']],
  ['a last leg that ends elsewhere', 'A', ['A>S', 'A2>B'], ['a(A) a2(A2)']],
  ['a single leg from nowhere', '', ['>S'], ['Own store(S)']],
  ['two origins that share one onward leg', 'A', ['A>B', 'A>B', 'B>S'], ['a(A) b(B) s(S)', 'a(A)']],
  ['a track that is cut after three legs', 'A', ['A>B', 'D>S', 'C>D', 'B>C', 'A>S'], ['a(A) b(B) c(C)', 'a(A) s(S)']],
])('the tracks of %s', (_, source, routes, expected) => {
  const legs = routes.map((route) => leg(route));
  const tracks = tracksOf(legs, source, store);
  expect(tracks.map((stops) => stops.map(({ place }) => place).join(' '))).toEqual(expected);
});

test('each stop labels its times by its position, and leaves out what is missing', () => {
  const legs = [
    leg('A>B', { pickedAt: '2026-03-01 09:00:00', deliveredAt: '2026-03-01 17:30:00', status: 'DELIVERED' }),
    leg('B>C', { pickedAt: '2026-03-02 09:00:00', deliveredAt: 'soon' }),
    leg('C>S', { pickedAt: '2026-03-03 09:00:00', deliveredAt: '2026-03-04 10:05:00', numberOfCartons: 3 }),
  ];
  const [stops] = tracksOf(legs, 'A', store);
  expect(stops?.map(({ isDelivered, details }) => [isDelivered, details.flat().join(' ')])).toEqual([
    [true, 'Dispatched On: 01/03/2026 5:30 PM'],
    [false, 'Received On: 02/03/2026 9:00 AM'],
    [false, 'Received On: 03/03/2026 9:00 AM Dispatched On: 04/03/2026 10:05 AM No of Cartons: 3'],
    [false, 'Delivery On: 04/03/2026 10:05 AM No of Cartons: 3'],
  ]);
});
