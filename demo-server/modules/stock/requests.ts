/*
 * Keeps the requests that a sales floor sends to its back store and moves them through their
 * statuses. They live in one list, newest first, filled from a small table and extended by the
 * insert operation. A request's status isn't stored: it is that of the last step in its history,
 * so a change of status means appending a step. The list export turns the same records into rows
 * for the user's store.
 */
import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId, voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { catalogueOf, findSku, type Sku } from '../catalogue/products';
import { type Store, storeById, storeOf, type User, userById } from '../organisation/data';

/**
 * Code here works with status names. The ids come in as `status_id` and go out in the list rows.
 */
const statusIds = EnumTypes.BACK_STORE_SR_STATUS;
/**
 * 'All' is left out, so that no step or move can use it.
 */
type Status = Exclude<keyof typeof statusIds, 'All'>;

type Step = { status: Status; user: User; time: string; comment: string };

/** Oldest first: the first step raised the request, and the last has its status. */
type History = [Step, ...Step[]];

/** A request from the sales floor to the back store. */
type StockRequest = {
  row_id: number;
  number: string;
  /**
   * Decides who sees the request, since the list shows a user the requests of their own store.
   */
  store: Store;
  sku: Sku;
  quantity: number;
  /**
   * Seeded requests take the SKU's picture, new ones the address that was sent.
   */
  image: string;
  history: History;
};

type SeededStep = [status: Status, userId: number, comment?: string];

/**
 * Ids as userById takes them.
 */
const [manager, staff] = [1, 2];

/** Oldest first: the days since it was raised, who raised it and why, and what happened then. */
const firstRequests: [age: number, userId: number, comment: string, ...steps: SeededStep[]][] = [
  [9, staff, 'For the window', ['Accepted', manager], ['Dispatched', manager], ['Received', staff, 'Thank you']],
  [4, manager, '', ['Cancelled', manager, 'Found one on the shelf']],
  [2, staff, '', ['Accepted', manager], ['Rejected', manager, 'The last piece is damaged']],
  [0, manager, 'Display piece was sold', ['Accepted', staff, 'Rack 2'], ['Dispatched', staff, 'On the trolley']],
  [0, staff, '', ['Accepted', manager, 'Give me five minutes']],
  [0, staff, 'The customer is waiting in fitting room 2'],
];

/** Newest first. */
const stockRequestsOf = moduleData(83, (random, scope) => {
  const userOf = (id: number) => userById(scope, id);
  const requests = firstRequests.map(([age, userId, reason, ...steps], index): StockRequest => {
    const sku = random.pick(catalogueOf(scope).skus);
    // The same time of day, `age` days ago. At 10:00, which is minute 600, the first of the six
    // requests starts at 600 - 20 * 6 = 480, or 08:00, and the last at 580, or 09:40.
    const day = dayjs().subtract(age, 'day');
    // Shortly before this time of day, but never on the day before.
    const minute = Math.max(day.diff(day.startOf('day'), 'minute') - 20 * (firstRequests.length - index), 0);
    // Steps follow each other by 4 minutes. The request raised at 08:00 is accepted at 08:04,
    // dispatched at 08:08 and received at 08:12.
    const stepOf = ([status, id, comment = '']: SeededStep, position: number): Step => {
      const time = timeStamp(day.startOf('day').add(minute + position * 4, 'minute'));
      return { status, user: userOf(id), time, comment };
    };
    // Ids and numbers rise with the table's order, so the oldest request is 1 and SR-1001. Raising
    // it takes position 0, which is why the later steps are shifted by one.
    return {
      row_id: index + 1,
      number: `SR-${1001 + index}`,
      store: storeOf(scope, userOf(userId)),
      sku,
      quantity: random.between(1, 3),
      image: sku.image,
      history: [stepOf(['Pending', userId, reason], 0), ...steps.map((step, position) => stepOf(step, position + 1))],
    };
  });
  // The table is written oldest first, but new requests are put at the front of the list.
  return requests.reverse();
});

/** Who may move a request to a status, and from which. */
const moves: { to: Status; from: Status[]; by: 'requester' | 'acceptor' | 'colleague' }[] = [
  { to: 'Accepted', from: ['Pending'], by: 'colleague' },
  { to: 'Rejected', from: ['Accepted'], by: 'acceptor' },
  { to: 'Dispatched', from: ['Accepted'], by: 'acceptor' },
  { to: 'Received', from: ['Dispatched'], by: 'requester' },
  { to: 'Cancelled', from: ['Pending', 'Accepted', 'Rejected', 'Dispatched'], by: 'requester' },
];

export const stockRequestOperations: Operations = {
  bring_stock_request_to_back_store_insert(request) {
    const store = storeById(request, request.number('facility_row_id'));
    const sku = findSku(request, request.text('sku')) ?? refuse('There is no such product');
    // The size and colour must match the SKU exactly, which catches a form whose fields belong to
    // different items.
    if (request.text('size') !== sku.size || request.text('color') !== sku.colour) {
      refuse(`${sku.code} has another size or colour`);
    }
    const quantity = request.number('quantity');
    if (quantity <= 0) refuse('The quantity is not valid');

    const requests = stockRequestsOf(request);
    // Continues the seeded numbering: after six requests the next is 7, with the number SR-1007.
    // This relies on requests never being removed from the list.
    const row_id = requests.length + 1;
    requests.unshift({
      row_id,
      number: `SR-${1000 + row_id}`,
      store,
      sku,
      quantity,
      image: request.text('image_url'),
      history: [{ status: 'Pending', user: request.user, time: timeStamp(), comment: request.text('req_comment') }],
    });
    return { row_id };
  },

  // Three checks come before the change: the target must be a known move, the current status must
  // allow it, and the user must have the right role. Their order decides which message the user
  // sees.
  bring_stock_request_status_change(request) {
    const { user } = request;
    const { history } = byId(stockRequestsOf(request), request.number('row_id')) ?? refuse('There is no such request');
    // 'Pending' is not the target of any move, so a request can't be sent back to it.
    const { to, from, by } =
      moves.find((move) => statusIds[move.to] === request.number('status_id')) ?? refuse('There is no such status');
    if (!from.includes(statusOf(history))) refuse(`The request is ${statusOf(history)}. `);
    // Users are compared as objects, not by id, so the history must hold the same objects that
    // requests carry. If the manager raised a request and the staff member accepted it, the latter
    // may reject or dispatch it, and the manager may receive or cancel it.
    const roles = {
      requester: history[0].user === user,
      acceptor: acceptanceOf(history)?.user === user,
      colleague: history[0].user !== user,
    };
    if (!roles[by]) refuse(`Only the ${by} may do that. `);
    // Appended at the end, because the last step gives the request its status.
    history.push({ status: to, user, time: timeStamp(), comment: request.text('assign_comment') });
    return {};
  },
};

const statusOf = (history: History) => (history.at(-1) ?? history[0]).status;

/**
 * There is at most one such step: 'Accepted' is reached only from 'Pending', and no move leads
 * back there. It is undefined until a colleague accepts.
 */
const acceptanceOf = (history: History) => history.find(({ status }) => status === 'Accepted');

/** The requests of the user's store, in the general list's columns. */
export const stockRequestList = voucherList(
  (request) =>
    stockRequestsOf(request)
      .filter(({ store }) => store.row_id === request.user.store_id)
      .map(listRow),
  ({ number }) => [number],
);

/**
 * The general list's columns have fixed names, so some carry other things: `phone` holds the
 * store's name, `ticket_priority` the acceptor's comment and `parent_row_id` the id of the user
 * who raised the request.
 */
function listRow({ row_id, number, store, sku, quantity, image, history }: StockRequest) {
  const [raised] = history;
  // Still found after a rejection, dispatch or cancellation, so the row goes on naming who
  // accepted.
  const accepted = acceptanceOf(history);
  // Oldest first like the history, and sent as a JSON string in `secondary_partner`.
  const steps = history.map(({ status, time, user, comment }) => ({
    api_status_id: statusIds[status],
    Date: time,
    common_name: user.name,
    status_message: comment || null,
  }));
  return {
    row_id,
    number,
    created_date: raised.time,
    raised_by: raised.user.name,
    parent_row_id: raised.user.row_id,
    sku_name: sku.product.name,
    the_sku: sku.code,
    the_ean: sku.ean,
    size: sku.size,
    color: sku.colour,
    value: quantity,
    phone: store.name,
    description: raised.comment || null,
    image_url: image,
    voucher_status: statusIds[statusOf(history)],
    status_id: statusIds[statusOf(history)],
    assigned_to: accepted?.user.name ?? null,
    secondary_partner_id: accepted?.user.row_id ?? 0,
    ticket_priority: accepted?.comment || null,
    created_date_time: accepted?.time ?? null,
    secondary_partner: JSON.stringify(steps),
  };
}
