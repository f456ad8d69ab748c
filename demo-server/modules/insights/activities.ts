import dayjs from 'dayjs';
import type { TicketView } from '../../../src/core/navigation/routeTypes';
import { moduleData, type TenantScope } from '../../server/module';
import { timeStamp } from '../../server/time';
import { catalogueOf } from '../catalogue/products';
import { organisationOf, type Store, storeOf, type User } from '../organisation/data';
import { signInsOf } from '../organisation/signIns';
import { omniOrdersOf } from '../pos/orders/omni';
import { missedSalesOf } from '../records/missedSales';
import { tasksOf } from '../tasks/data';
import { ticketsOf } from '../tickets/data';

/** A record of another module, as the insights count it. */
export type Activity = {
  /** The highlight block that it counts towards. */
  kind: string;
  created: string;
  store: Store;
  user?: User;
  processId?: number;
  /** What it adds to a total: 1, or an amount of money. */
  value: number;
};

export const tasks = (scope: TenantScope): Activity[] =>
  tasksOf(scope).map(({ status, created, store, user, process }) => ({
    kind: status,
    created,
    store,
    user,
    processId: process.row_id,
    value: 1,
  }));

/** Job cards have no department, so they count by the kind of work. */
export const tickets = (scope: TenantScope, view: TicketView) =>
  ticketsOf(scope)
    .filter((ticket) => ticket.view === view)
    .map(({ group, title, created, store, user, status }) => ({
      kind: group?.name ?? title,
      created,
      store,
      user,
      value: 1,
      isOpen: status !== 'Closed',
    }));

export const missedSales = (scope: TenantScope) =>
  missedSalesOf(scope).map(({ reason, created_date, store, price }) => ({
    kind: reason?.name ?? 'Other',
    created: created_date,
    store,
    value: 1,
    price,
  }));

export const signIns = (scope: TenantScope) =>
  signInsOf(scope).map(({ user, created }) => ({
    kind: partOfDay(Number(created.slice(11, 13))),
    created,
    store: storeOf(scope, user),
    user,
    value: 1,
  }));

function partOfDay(hour: number) {
  if (hour < 12) return 'Morning logins';
  return hour < 17 ? 'Afternoon logins' : 'Evening logins';
}

type OnlineOrder = Activity & { gross: number; isReturned: boolean };

/** The open online orders, which the first store packs, and the delivered ones of sixty days on the same channels. */
export const onlineSales = moduleData(220, (random, scope): OnlineOrder[] => {
  const { stores } = organisationOf(scope);
  const open = omniOrdersOf(scope).map(({ row }) => ({
    kind: row.channel_name,
    created: row.created_on,
    store: stores[0] as Store,
    value: row.order_total,
    gross: row.orderitems.reduce((total, { discount }) => total + discount, row.order_total),
    isReturned: false,
  }));
  const delivered = Array.from({ length: 360 }, (_, age) => {
    const { price, mrp } = random.pick(catalogueOf(scope).products);
    return {
      kind: random.pick(open).kind,
      created: timeStamp(dayjs().subtract(age * 4, 'hour')),
      store: random.pick(stores),
      value: price,
      gross: mrp,
      isReturned: age % 5 === 0,
    };
  });
  return [...open, ...delivered];
});

export const onlineReturns = (scope: TenantScope) => onlineSales(scope).filter(({ isReturned }) => isReturned);
