/*
 * Simulates shipments on their way to a store and lets the store receive them carton by carton.
 * Requests find a shipment through the store they name and then by its number or a carton's code.
 * Receiving a carton adds its stock and stamps its time, the one thing that changes here.
 * Statuses, received quantities and tracking legs are worked out from those stamps and the
 * shipment's age whenever they are asked for.
 */
import dayjs from 'dayjs';
import { sumOf } from '../../server/amounts';
import { byGuid } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { dayStamp, timeStamp } from '../../server/time';
import { type Facility, facilitiesOf } from '../catalogue/facilities';
import { catalogueOf, type Sku } from '../catalogue/products';
import { moveStock } from '../catalogue/stock';
import { requireCompany } from '../organisation/company';

/**
 * `received` is the time when the store took the carton in, and is missing until then. A carton is
 * received whole or not at all.
 */
type Carton = { code: string; sku: Sku; quantity: number; received?: string };

/** Cartons that travel together. They have passed all stops but the last, which is the store. */
type Consignment = { stops: Facility[]; cartons: Carton[] };

type Shipment = {
  asn: string;
  source: Facility;
  /**
   * The same object as in the facilities' `stores`, since shipments are matched to a store by
   * identity.
   */
  store: Facility;
  /** In days. Nothing has left the source on the first day. */
  age: number;
  consignments: Consignment[];
};

/** For each consignment, the codes of the warehouses that it passes. All start at WH2. */
const shipmentTable: [asn: string, age: number, routes: string[][]][] = [
  ['ASN-7001', 4, [['WH2', 'WH1']]],
  ['ASN-7002', 5, [['WH2', 'WH3', 'WH1'], ['WH2']]],
  ['ASN-7003', 0, [['WH2']]],
];

/**
 * Also the step by which carton numbers go on from one consignment to the next.
 */
const cartonsPerConsignment = 3;

/** On their way to the demo manager's store. Cartons are numbered after their shipment: "CTN-7001-1". */
const shipmentsOf = moduleData(84, (random, scope) => {
  const { stores, own } = facilitiesOf(scope);
  const store = stores[0] as Facility;
  // The cast hides a failed search, so each code in the table above must exist among `own`.
  const facility = (wanted: string) => own.find(({ code }) => code === wanted) as Facility;
  // Carton numbers run through the whole shipment. The second consignment of ASN-7002 has position
  // 1, so its cartons start at 1 * 3 + 0 + 1 = 4, with the code CTN-7002-4.
  return shipmentTable.map(
    ([asn, age, routes]): Shipment => ({
      asn,
      source: facility('WH2'),
      store,
      age,
      consignments: routes.map((route, position) => ({
        stops: [...route.map(facility), store],
        cartons: Array.from({ length: cartonsPerConsignment }, (_, index) => ({
          code: `${asn.replace('ASN', 'CTN')}-${position * cartonsPerConsignment + index + 1}`,
          sku: random.pick(catalogueOf(scope).skus),
          quantity: 6 * random.between(1, 4),
        })),
      })),
    }),
  );
});

export const shipmentOperations: Operations = {
  bring_store_pending_shipments(request) {
    requireCompany(request);
    // A shipment stays pending until its last carton is received. One that hasn't left yet is
    // listed too.
    const pending = inbound(request).filter((shipment) => cartonsOf(shipment).some(({ received }) => !received));
    return { shipments: pending.map(shipmentRow) };
  },

  bring_pending_shipment_items_by_asn: (request) => ({
    items: cartonsOf(shipmentByAsn(request)).map((carton) => ({
      imageURL: carton.sku.image,
      item: carton.sku.code,
      description: `${carton.sku.name}, in carton ${carton.code}`,
      qtyExpected: carton.quantity,
      qtyReceived: receivedIn(carton),
    })),
  }),

  // Legs of separate consignments come in one flat list. ASN-7002 has three legs by way of WH3 and
  // WH1 and one straight from WH2, four in all. A shipment of age 0 has null instead.
  bring_shipment_tracking_by_asn(request) {
    const shipment = shipmentByAsn(request);
    return {
      shipment_status: hasLeft(shipment) ? shipment.consignments.flatMap((one) => legsOf(one, shipment)) : null,
    };
  },

  /** `asn` holds the code of a carton. */
  quick_recieve_items_in_container(request) {
    // Carton codes are in capitals, so a code typed in small letters is found as well.
    const code = request.text('asn').toUpperCase();
    // Cartons of a shipment that hasn't left its source can't be received, and count as unknown.
    const cartons = inbound(request).filter(hasLeft).flatMap(cartonsOf);
    const carton = cartons.find((one) => one.code === code) ?? refuse('No such carton is on its way');
    // Scanning a carton twice must not add its stock twice.
    if (carton.received) return { data: [{ asn: code, status: 'ALREADY_RECEIVED' }] };
    // The carton itself serves as the stock line, as it has a `sku` and a `quantity`. It is
    // stamped afterwards, so a move that throws leaves it open for another scan.
    moveStock(request, { to: storeIn(request) }, [carton]);
    carton.received = timeStamp();
    return { data: [{ asn: code, status: 'RECEIVED' }] };
  },
};

const storeIn = (request: BackendRequest) =>
  byGuid(facilitiesOf(request).stores, request.text('facility_guid')) ?? refuse('There is no such store');

const inbound = (request: BackendRequest) => shipmentsOf(request).filter(({ store }) => store === storeIn(request));

const shipmentByAsn = (request: BackendRequest) =>
  inbound(request).find(({ asn }) => asn === request.text('asn')) ?? refuse('There is no such shipment');

const cartonsOf = ({ consignments }: Shipment) => consignments.flatMap(({ cartons }) => cartons);
const receivedIn = ({ received, quantity }: Carton) => (received ? quantity : 0);
const hasLeft = ({ age }: Shipment) => age > 0;
/**
 * Counted back from today, so a shipment keeps its age however long the demo runs.
 */
const createdOn = ({ age }: Shipment) => dayjs().startOf('day').subtract(age, 'day');

function shipmentRow(shipment: Shipment) {
  const { asn, source, store, age } = shipment;
  const cartons = cartonsOf(shipment);
  const qtyReceived = sumOf(cartons, receivedIn);
  const created = createdOn(shipment);
  // Used once the shipment has left. The first received carton turns 'In transit' into
  // 'Receiving', and ASN-7001 gets the docket number DR557001.
  const underWay = {
    status: qtyReceived > 0 ? 'Receiving' : 'In transit',
    postedon: created.format('DD/MM/YYYY'),
    carrier: 'Deccan Roadways',
    docket_no: asn.replace('ASN-', 'DR55'),
  };
  return {
    asn,
    sourceName: source.name,
    sourceId: source.code,
    destinationName: store.name,
    destinationid: store.code,
    qtyExpected: sumOf(cartons, ({ quantity }) => quantity),
    qtyReceived,
    expectedDate: dayStamp(created.add(5, 'day')),
    createdon: created.format('DD/MM/YYYY'),
    age,
    brand: cartons[0]?.sku.product.brand.name,
    ...(hasLeft(shipment) ? underWay : { status: 'Created', postedon: null, carrier: null, docket_no: null }),
  };
}

/** One leg a day. The last is delivered once the store has received a carton of it. */
function legsOf({ stops, cartons }: Consignment, shipment: Shipment) {
  // The first received carton in list order, which need not be the one received earliest.
  const arrival = cartons.find(({ received }) => received)?.received ?? null;
  return stops.slice(1).map((to, index) => {
    // slice(1) dropped the source, so `index` points at the stop before `to`.
    const from = stops[index] as Facility;
    // The first leg starts at 09:00 on the day of creation, the next one a day later, and so on.
    const picked = createdOn(shipment).add(index, 'day').add(9, 'hour');
    // A leg between warehouses ends 510 minutes after pick-up, at 17:30, without a look at the
    // clock. A shipment's age must therefore cover its route: ASN-7002 is 5 days old and its
    // longest route takes 3. The leg to the store has null until a carton arrives.
    const deliveredAt = to === shipment.store ? arrival : timeStamp(picked.add(510, 'minute'));
    return {
      sourceLocId: from.code,
      sourceLocName: from.name,
      destinationLocId: to.code,
      destinationLocName: to.name,
      pickedAt: timeStamp(picked),
      deliveredAt,
      numberOfCartons: String(cartons.length),
      status: deliveredAt ? 'DELIVERED' : 'IN_TRANSIT',
    };
  });
}
