import { post } from '@/core/backend/requests';
import { type APICallResult, failure, success } from '@/core/backend/result';
import type { FilterData } from '@/core/navigation/routeTypes';
import type { CountFlag } from '../screens';
import { loadCounts } from './countLists';

jest.mock('@/core/backend/requests');

async function load(flag: CountFlag, result: APICallResult = success({}), filterData?: FilterData) {
  jest.mocked(post).mockReset();
  jest.mocked(post).mockImplementation(async (_operation, _body, read) => read(result));
  const params = { flag, dataRow: { name_text: 'Block' }, fromDate: '2026-03-01', toDate: '2026-03-31', filterData };
  const { page } = await loadCounts(params, { page: 2, size: 20, search: 'nor' }, '€');
  const [operation, body] = jest.mocked(post).mock.calls[0] ?? [];
  return { page, operation, body: JSON.stringify(body) };
}

const dates = { start_date: '2026-03-01', end_date: '2026-03-31' };
const ofBlock = { search_text: 'Block', ...dates };
const paging = { page_number: 2, page_limit: 20 };

test.each<[CountFlag, string, object]>([
  ['Tasks Status Wise', 'bring_user_task_store_wise_data', { search_text: 'nor', group_name: 'Block', ...dates }],
  ['Tickets Store Wise', 'bring_ticket_department_store_wise_data', ofBlock],
  ['JobWorks Store Wise', 'bring_ticket_department_store_wise_data', { ...ofBlock, los_filter_type: 483 }],
  ['LOS Store Wise', 'bring_los_category_store_wise_data', ofBlock],
  ['User Login User Wise', 'bring_user_wise_user_login_data', ofBlock],
  ['Sales Store Wise', 'bring_store_sales_vs_target', { ...paging, search_text: 'nor', ...dates }],
  ['Online Sale Channel Wise', 'bring_online_sales_report_data', { ...paging, ...ofBlock }],
  ['Online Returns Channel Wise', 'bring_online_sales_report_data', { ...paging, ...ofBlock, los_filter_type: 1 }],
])('the request of "%s"', async (flag, operation, body) => {
  expect(await load(flag)).toMatchObject({ operation, body: JSON.stringify(body) });
});

test("a filter's ids lead the body without its status, and the route's dates replace its own", async () => {
  const chosen = (...ids: number[]) => ids.map((id) => ({ id, name: '' }));
  const allSelectedIdsArray = {
    Stores: chosen(9, 2),
    Users: chosen(3),
    Regions: chosen(4),
    States: chosen(5),
    'Store Groups': chosen(6),
    'User Groups': chosen(7),
    Departments: chosen(8),
    Tasks: chosen(1),
    Status: chosen(10),
  };
  const { body } = await load('Sales Store Wise', undefined, {
    allSelectedIdsArray,
    fromDate: '2020-01-01',
    toDate: '2020-01-02',
  });
  expect(body).toBe(
    JSON.stringify({
      user_group_ids: '7',
      store_group_ids: '6',
      storetypes_ids: '',
      state_ids: '5',
      tasks_ids: '1',
      facility_ids: '9,2',
      store_ids: '9,2',
      department_ids: '8',
      region_ids: '4',
      user_ids: '3',
      tab_name: '',
      dasboard_name: '',
      group_name: '',
      ...dates,
      ...paging,
      search_text: 'nor',
    }),
  );
});

const stores = success({
  data: [
    { name: 'North', numbers: 3 },
    { name: 'South', numbers: 4 },
  ],
});

test.each<[string, CountFlag, APICallResult, object]>([
  ['a failure is reported', 'Tasks Status Wise', failure('refused', 'Closed'), { reason: 'Closed' }],
  ['rows that the backend has searched all stay', 'Tasks Status Wise', stores, { total: 2 }],
  [
    'other whole lists are searched by name',
    'LOS Store Wise',
    stores,
    { total: 1, rows: [{ title: 'North', count: '3' }] },
  ],
  [
    "sales take the row's currency, or else the list's",
    'Sales Store Wise',
    success({
      total: 45,
      currency: '$',
      sales: [{ sales: 5, currency: '£', target: 9, sales_date: '2026-03-02T00:00:00' }, { sales: 6 }],
    }),
    {
      total: 45,
      rows: [
        {
          count: '£\u00a05',
          figures: [
            expect.anything(),
            [
              ['Date:', '02/03/2026'],
              ['Target:', '£\u00a09'],
            ],
          ],
        },
        { count: '$\u00a06' },
      ],
    },
  ],
  [
    "online amounts are rounded, in the user's currency if the response has none",
    'Online Sale Channel Wise',
    success({ currency: null, data: [{ sales: '12.346', total_gross: null, target_date: null }] }),
    {
      rows: [
        {
          count: 'Net: €\u00a012.35',
          figures: [
            [
              ['Gross:', '€\u00a00'],
              ['On :', ''],
            ],
          ],
        },
      ],
    },
  ],
])('%s', async (_, flag, result, expected) => {
  expect((await load(flag, result)).page).toMatchObject(expected);
});
