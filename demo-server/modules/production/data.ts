import { byGuid } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { catalogueOf, type Sku } from '../catalogue/products';
import { organisationOf } from '../organisation/data';

export const processStatus = { 'Not started': 0, Pending: 1, Started: 3 } as const;

type Material = readonly [name: string, unit: string];

/** A step of an order's routing. */
export type RoutingProcess = {
  row_id: number;
  name: string;
  inputs: readonly Material[];
  outputs: readonly Material[];
  status: keyof typeof processStatus;
  /** 0 unless a session is running. */
  session_id: number;
  /** What the running session was issued, by the row id of a variant's material. */
  issued: Map<number, number>;
};

/** A worker or a machine on one order. `id` is the worker's or machine's own, `row_id` that of the mapping. */
type Mapping = { row_id: number; id: number; code: string; name: string; running_session_guid: string };

type ProductionOrder = {
  id: number;
  guid_id: string;
  number: string;
  skus: Sku[];
  routing: RoutingProcess[];
  workers: Mapping[];
  machines: Mapping[];
};

const materials = {
  fabric: ['Fabric', 'm'],
  interlining: ['Interlining', 'm'],
  panels: ['Cut panels', 'sets'],
  thread: ['Thread', 'cones'],
  stitched: ['Stitched garments', 'pcs'],
  labels: ['Care labels', 'pcs'],
  finished: ['Finished garments', 'pcs'],
  bags: ['Poly bags', 'pcs'],
  cartons: ['Packed cartons', 'pcs'],
} as const;

/** On every order, stitching has a running session and packing isn't released yet. */
export const routing = [
  {
    name: 'Cutting',
    status: 'Not started',
    inputs: [materials.fabric, materials.interlining],
    outputs: [materials.panels],
  },
  { name: 'Stitching', status: 'Started', inputs: [materials.panels, materials.thread], outputs: [materials.stitched] },
  {
    name: 'Finishing',
    status: 'Not started',
    inputs: [materials.stitched, materials.labels],
    outputs: [materials.finished],
  },
  { name: 'Packing', status: 'Pending', inputs: [materials.finished, materials.bags], outputs: [materials.cartons] },
] as const;

const machines = [
  'Band knife',
  'Fusing press',
  'Lockstitch 1',
  'Lockstitch 2',
  'Overlock',
  'Buttonholer',
  'Steam press',
];

let lastSessionId = 900;
export const nextSessionId = () => ++lastSessionId;

/** One order for each of the catalogue's first garments. */
export const ordersOf = moduleData(100, (random, scope) => {
  const { users } = organisationOf(scope);
  return catalogueOf(scope)
    .products.slice(0, 7)
    .map((product, index): ProductionOrder => {
      const id = 2601 + index;
      const mapping = (prefix: string, own: number, name: string) => ({
        row_id: id * 100 + own,
        id: own,
        code: `${prefix}${100 + own}`,
        name,
        running_session_guid: '',
      });
      return {
        id,
        guid_id: random.guid(),
        number: `PRO-${id}`,
        skus: product.skus.slice(0, 4),
        routing: routing.map((step, position) => ({
          ...step,
          row_id: id * 10 + position,
          session_id: step.status === 'Started' ? index + 1 : 0,
          issued: new Map(),
        })),
        workers: users.map(({ row_id, name }) => mapping('W', row_id, name)),
        machines: machines.map((name, position) => mapping('M', position + 1, name)),
      };
    });
});

/** Lookups name the order in `guid`, writes in `guid_id`. */
export const orderOf = (request: BackendRequest) =>
  byGuid(ordersOf(request), request.text('guid') || request.text('guid_id')) ??
  refuse('There is no such production order');
