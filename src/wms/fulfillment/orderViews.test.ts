import { openingFilter } from '@/core/filters/filters';
import { periodDates } from '@/core/values/periods';
import { demoData, first } from '@/testing/samples';
import { dashboardOperations, documentList } from '../../../demo-server/modules/warehouse/lists';
import { BackendRequest } from '../../../demo-server/server/request';
import { listBody, openingOf } from '../documents/list/useVoucherList';
import { listParams, orderViews } from './orderViews';

test('"Expires in 10 days" opens its list ten days into the period, without a status', () => {
  const tile = first(orderViews.purchase.tiles, ({ name }) => name === 'Expires in 10 days');
  expect(listParams(orderViews.purchase, tile, { fromDate: '2026-03-01', toDate: '2026-03-31' })).toEqual({
    voucherType: 1,
    masterType: 1,
    PType: 'Customer',
    days: 'Last10Days',
    fromDate: '2026-03-11',
    toDate: '2026-03-31',
  });
});

// No status means "expired", and the backend has no count of cancelled returns.
const unmatched = ['Purchase: Expires in 10 days', 'Purchase: Expired', 'Returns: Cancelled'];

const cases = Object.values(orderViews)
  .flatMap((view) => view.tiles.map((tile) => ({ title: `${view.name}: ${tile.name}`, view, tile })))
  .filter(({ title }) => !unmatched.includes(title));

test.each(cases)('$title counts the documents of its list', ({ view, tile }) => {
  const request = (body: Record<string, unknown>) => new BackendRequest(demoData('wms').tenant, undefined, '', body);
  const dates = periodDates('Last 30 days');
  const params = listParams(view, tile, dates);
  const body = listBody(params, { page: 1, size: 100, search: '' }, openingFilter(openingOf(params)));
  const { total_count } = documentList(request(body)) as { total_count: number };

  expect(total_count).toBeGreaterThan(0);
  const counts = dashboardOperations[view.operation]?.(request({ start_date: dates.fromDate, end_date: dates.toDate }));
  expect(counts).toHaveProperty(tile.field, total_count);
});
