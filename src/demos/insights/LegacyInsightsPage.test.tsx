import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import * as navigation from '@/core/navigation/navigation';
import { demoFetch } from '@/testing/demoFetch';
import { settle, startSession } from '@/testing/testScreens';
import { LegacyInsightsPage } from './LegacyInsightsPage';

// No route shows this page, so the tests that open every screen don't reach it.

const charts = [
  'BringStoresTasksComparisonBasicBarChart',
  'Bringtoplevelstoreticketsreport',
  'Bringtopleveldatewiseticketsreport',
];
const chartBody =
  '{"start_date":"2020-12-17T18:30:00.000Z","end_date":"2021-01-15T18:30:00.000Z","department_ids":"","region_ids":"",' +
  '"user_group_ids":"","store_group_ids":"","storetypes_ids":"","state_ids":"","tasks_ids":"","task_status_id":"0",' +
  '"user_ids":"","store_ids":"","tab_name":"","dasboard_name":"","group_name":""}';
const signIn = ['UserLogin', expect.any(String)];
const kpiRequests = [1, 3].map((page) => [
  'bring_mobile_visual_data_Info',
  `{"mobile_page_type":${page},"mobile_kpi_type":1}`,
]);

beforeAll(async () => {
  jest.useFakeTimers();
  globalThis.fetch = demoFetch;
  await startSession({ app: 'bpm', user: 'manager' });
});

/** Returns the list that collects the page's posts, as operation and body. */
async function openPage(failing: string[] = []) {
  const posts: unknown[][] = [];
  globalThis.fetch = async (address, request) => {
    if (request?.body) posts.push([String(address).split('/').at(-1), request.body]);
    if (failing.some((operation) => String(address).includes(operation))) throw new Error('Network request failed');
    return demoFetch(address, request);
  };
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <LegacyInsightsPage />
    </SafeAreaInsetsContext>,
  );
  await settle();
  return posts;
}

test('loads counts, charts and KPI cards, and repeats the same requests after a filter', async () => {
  const requests = [signIn, ...charts.map((operation) => [operation, chartBody]), ...kpiRequests];
  const posts = await openPage();
  expect(posts.splice(0)).toEqual(requests);
  expect(screen.getByText(/^\d+ Stores \| 4 Store Groups$/)).toBeTruthy();
  expect(screen.getByText('Sales this month')).toBeTruthy();

  const open = jest.spyOn(navigation, 'openByName').mockImplementation((_name, params) => {
    (params as navigation.Screens['BPMInsightsFilter']).filterCallBack({ region_ids: '2' });
  });
  fireEvent.press(screen.getByLabelText('Filter'));
  await settle();
  expect(open).toHaveBeenCalledWith(
    'BPMInsightsFilter',
    expect.objectContaining({ lombaToken: expect.stringMatching(/./) }),
  );
  expect(posts).toEqual(requests);
});

test('failed counts stay blank, and a failed chart skips the later ones but not the KPI cards', async () => {
  const posts = await openPage(['GetBpmRetailDashboardData', 'Bringtoplevelstoreticketsreport']);
  expect(posts).toEqual([signIn, [charts[0], chartBody], [charts[1], chartBody], ...kpiRequests]);
  expect(screen.getByText('Stores | Store Groups')).toBeTruthy();
  expect(screen.getAllByLabelText('Try again')).toHaveLength(2);
});
