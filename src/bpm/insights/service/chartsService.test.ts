import { loadCharts } from './chartsService';

jest.mock('@/settings', () => ({
  settings: {
    ...jest.requireActual('@/settings').settings,
    chartsService: { address: 'https://charts.test/', email: 'a@b.test', password: 'secret-word', database: 'db' },
  },
}));

const signedIn = '{"TokenUserKey":"secret-token"}';
const chart = '{"Title":"Tasks","Series":[]}';

/** Loads the charts from a service that gives these responses in turn. */
async function load(...responses: (string | Error)[]) {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const response = responses.shift();
    if (response instanceof Error) throw response;
    return new Response(response);
  });
  const loaded = await loadCharts({ task_status_id: 1 }, () => {});
  return { ...loaded, requests: fetch.mock.calls, logged: log.mock.calls.flat().join('\n') };
}

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('signs in, then requests each chart with the token and the database', async () => {
  const { requests, charts, message, logged } = await load(signedIn, chart, chart, chart);
  const type = { 'Content-Type': 'application/json' };
  const chartRequest = {
    method: 'POST',
    headers: { ...type, Authorization: 'Bearer secret-token', DataBase: 'db' },
    body: '{"task_status_id":1}',
  };
  expect(requests).toEqual([
    [
      'https://charts.test/UserLogin',
      {
        method: 'POST',
        headers: { ...type, Authorization: 'Bearer ' },
        body: '{"Email":"a@b.test","Password":"secret-word"}',
      },
    ],
    ['https://charts.test/BringStoresTasksComparisonBasicBarChart', chartRequest],
    ['https://charts.test/Bringtoplevelstoreticketsreport', chartRequest],
    ['https://charts.test/Bringtopleveldatewiseticketsreport', chartRequest],
  ]);
  expect([charts.length, message]).toEqual([3, '']);
  expect(logged).toContain('Bringtoplevelstoreticketsreport : {"task_status_id":1}');
  expect(logged).not.toContain('secret');
});

test.each<[message: string, responses: (string | Error)[], charts: number]>([
  ['The charts service refused the sign-in', ['{"TokenUserKey":null}'], 0],
  ['The response of the charts service could not be read', ['secret-token'], 0],
  ['The charts service returned no chart', [signedIn, chart, '{"StatusId":500}'], 1],
  ['Poor network... please try again!!', [signedIn, new TypeError('Invalid header "Bearer secret-token"')], 0],
])('"%s" ends the load and logs no secret', async (message, responses, count) => {
  const loaded = await load(...responses);
  expect([loaded.message, loaded.charts.length, loaded.requests.length]).toEqual([message, count, responses.length]);
  expect(loaded.logged).not.toContain('secret');
});

test('a service that never responds times out', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const onLoaded = jest.fn();
  loadCharts({}, () => {}).then(onLoaded);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onLoaded).toHaveBeenCalledWith({ charts: [], message: 'Poor network... please try again!!' });
});
