import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { byGuid, periodOf, searchedPage } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import type { Sku } from '../catalogue/products';
import { moveStock } from '../catalogue/stock';
import { organisationOf, type Store } from '../organisation/data';
import { type Bin, binsOf, requireUnits, takeFrom } from './bins';

const statusIds = EnumTypes.BIN_ORDER_STATUS;
type Status = keyof typeof statusIds;

type Step = { status: Status; by: string; time: string; note: string };

/** An order from the web shop that a store picks from its bins. */
type BinOrder = {
  guid_id: string;
  number: string;
  customer: string;
  store: Store;
  status: Status;
  received: string;
  lines: { bin: Bin; sku: Sku; ordered: number; picked: number }[];
  history: Step[];
};

/** Newest first, each with the steps after "Open". */
const firstOrders: [customer: string, steps: Status[]][] = [
  ['Ananya Krishnan', []],
  ['Farhan Siddiqui', []],
  ['Gauri Mehta', []],
  ['Nikhil Bose', ['Accepted']],
  ['Tara Fernandes', ['Accepted', 'Partially_picked']],
  ['Varun Kapoor', ['Accepted', 'Pickup_Completed']],
  ['Ishita Sen', ['Accepted', 'Pickup_Completed', 'Closed']],
  ['Omar Merchant', ['Accepted', 'Cancelled']],
];

/** One order a day, each with a line in each of the first two bins: two units and one. */
export const binOrdersOf = moduleData(85, (random, scope) => {
  const { stores, users } = organisationOf(scope);
  const bins = binsOf(scope).bins.slice(0, 2);
  return stores.slice(0, 1).flatMap((store) =>
    firstOrders.map(([customer, steps], age): BinOrder => {
      const received = dayjs()
        .startOf('day')
        .subtract(age + 1, 'day')
        .add(random.between(540, 900), 'minute');
      const picker = random.pick(users.slice(0, 2));
      const pickedLines = steps.includes('Pickup_Completed') ? 2 : steps.includes('Partially_picked') ? 1 : 0;
      return {
        guid_id: random.guid(),
        number: `EO-${4000 + firstOrders.length - age}`,
        customer,
        store,
        status: steps.at(-1) ?? 'Open',
        received: timeStamp(received),
        lines: bins.map((bin, index) => {
          const ordered = 2 - index;
          return {
            bin,
            sku: random.pick([...bin.contents.keys()]),
            ordered,
            picked: index < pickedLines ? ordered : 0,
          };
        }),
        history: [
          { status: 'Open', by: 'Web shop', time: timeStamp(received), note: notes.Open },
          ...steps.map((status, index) => ({
            status,
            by: picker.name,
            time: timeStamp(received.add(index + 1, 'hour')),
            note: notes[status],
          })),
        ],
      };
    }),
  );
});

const notes: Record<Status, string> = {
  Open: 'Order received',
  Accepted: 'Accepted by the store',
  Partially_picked: 'Some items picked',
  Pickup_Completed: 'All items picked',
  Closed: 'Handed to the courier',
  Cancelled: '',
};

export const binOrderOperations: Operations = {
  /** "Accepted" lists every order that was accepted, whatever happened to it since. */
  bring_external_orders_list(request) {
    const wanted = request.number('task_status_id');
    const isInPeriod = periodOf(request);
    const orders = binOrdersOf(request).filter(
      ({ store, received, status }) =>
        store.row_id === request.user.store_id &&
        isInPeriod(received) &&
        (wanted === statusIds.Accepted ? status !== 'Open' : statusIds[status] === wanted),
    );
    const rows = orders.map((order) => ({ ...summaryOf(order), facility_name: order.store.name }));
    const { Data, total_count } = searchedPage(request, rows, ({ orderId }) => [orderId]);
    return { Data, total: total_count };
  },

  get_external_order_details(request) {
    const order = orderOf(request, request.parameter);
    return {
      ...summaryOf(order),
      storeId: order.store.code,
      order_items: order.lines.map(({ bin, sku, ordered, picked }) => ({
        item_id: sku.ean,
        bin_id: bin.binId,
        order_quantity: ordered,
        picked_quantity: picked,
        item_description: sku.product.name,
        diff1: sku.colour,
        diff2: sku.size,
        image_url: sku.image,
      })),
      history: order.history.map(({ status, by, time, note }) => ({
        order_status_id: statusIds[status],
        note: note || null,
        updated_by_user: by,
        created_on_utc: time,
      })),
    };
  },

  accept_external_order: (request) => moveTo(request, orderIn(request, 'Open'), 'Accepted'),

  change_external_order_status(request) {
    const wanted = request.number('voucher_type');
    if (wanted === statusIds.Cancelled) return moveTo(request, orderIn(request, 'Accepted'), 'Cancelled');
    if (wanted !== statusIds.Closed) refuse('An order cannot be given that status');
    const order = orderIn(request, 'Pickup_Completed');
    const lines = order.lines.map(({ sku, picked }) => ({ sku, quantity: picked }));
    moveStock(request, { from: order.store }, lines);
    return moveTo(request, order, 'Closed');
  },

  pick_external_order(request) {
    const order = orderIn(request, 'Accepted', 'Partially_picked');
    const picks = request.list('order_items').map((item) => {
      const line =
        order.lines.find(({ sku, bin }) => sku.ean === item.item_id && bin.binId === item.bin_id) ??
        refuse(`${item.item_id} is not on this order`);
      const units = Number(item.picked_quantity);
      if (!(units >= 0 && line.picked + units <= line.ordered)) refuse(`Too many units of ${line.sku.code}`);
      requireUnits(line.bin, line.sku, units);
      return { line, units };
    });
    if (!picks.some(({ units }) => units > 0)) refuse('Nothing was picked');
    for (const { line, units } of picks) {
      takeFrom(line.bin, line.sku, units);
      line.picked += units;
    }
    const isComplete = order.lines.every((line) => line.picked === line.ordered);
    return moveTo(request, order, isComplete ? 'Pickup_Completed' : 'Partially_picked');
  },
};

const summaryOf = ({ guid_id, number, received, customer, status }: BinOrder) => ({
  guid_id,
  orderId: number,
  order_recieved_on: received,
  customerName: customer,
  order_status_id: statusIds[status],
});

const orderOf = (request: BackendRequest, guid: string) =>
  byGuid(binOrdersOf(request), guid) ?? refuse('There is no such order');

/** The request's order, which must have one of the statuses. */
function orderIn(request: BackendRequest, ...statuses: Status[]) {
  const order = orderOf(request, request.text('guid_id'));
  return statuses.includes(order.status) ? order : refuse(`The order is ${order.status}. `);
}

function moveTo({ user }: BackendRequest, order: BinOrder, status: Status) {
  order.status = status;
  order.history.push({ status, by: user.name, time: timeStamp(), note: notes[status] });
  return {};
}
