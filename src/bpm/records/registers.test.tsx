import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { staffScreens } from '../staff/screens';
import { recordScreens } from './screens';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const screens = Object.entries({ ...recordScreens, ...staffScreens });
let bodies: string[];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 14, 5) });
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  bodies = [];
  global.fetch = jest.fn(async (address, request) => {
    if (String(address).endsWith('voucher_list_data')) bodies.push(String(request?.body));
    const response = { api_status_id: 200, Data: [{ guid_id: 'a', name: 'Fitting' }], total_count: 1 };
    return { text: async () => JSON.stringify(response) } as Response;
  });
});

/** A response can start another request: returning from the filter reloads twice. */
async function settle() {
  for (let round = 0; round < 3; round++) await act(() => jest.advanceTimersByTimeAsync(300));
}

async function open(register: string) {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator initialRouteName={register} screenOptions={{ headerShown: false }}>
        {screens.map(([name, getComponent]) => (
          <Stack.Screen key={name} name={name} getComponent={getComponent} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
}

/** Returns the requests that an action causes, without repeats. */
async function requestsOf(action: () => void) {
  bodies = [];
  action();
  await settle();
  return [...new Set(bodies)];
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search...'), text);
const press = (name: string) => fireEvent.press(screen.getByText(name));

const kind = (voucherType: number) => `"master_type":2,"voucher_type":${voucherType}`;
const page = (search: string, size = 20) => `"search_text":"${search}","page_number":1,"page_limit":${size}`;
const period = '"start_date":"03/02/2026 02:05:00 PM","end_date":"03/31/2026 02:05:00 PM"';
const status = '"voucher_status":1';
const allShifts = '"status_message":"all"';

test.each([
  ['BPMAdminAppointmentList', [kind(4073), page(''), status, period], [kind(4073), page('fit')]],
  ['BPMAdminCustomerList', [kind(42), page('')], [kind(42), page('fit')]],
  ['BPMAdminLOSList', [period, page(''), kind(3070), status], [page('fit'), kind(3070), status]],
  ['BPMAdminFeedbackList', [kind(3069), status, page('')], [kind(3069), status, page('fit')]],
  ['BPMAdminShiftList', [kind(64), page(''), allShifts, status, period], [kind(64), page('fit'), allShifts]],
  ['BPMAdminNotifyList', [kind(5006), page('', 8), status, period], [kind(5006), page('fit', 8)]],
])('the requests of %s on opening and after a search', async (register, opening, searched) => {
  await open(register);
  expect(bodies).toEqual([`{${opening}}`]);
  type('fit');
  expect(await requestsOf(() => fireEvent.press(screen.getByLabelText('Search')))).toEqual([`{${searched}}`]);
});

test('a filter holds until a search is submitted, also when its text is typed and erased', async () => {
  const filtered = `{${kind(4073)},${page('')},"voucher_status":2,"start_date":"2026-02-01","end_date":"2026-02-28"}`;
  await open('BPMAdminAppointmentList');
  for (const name of ['Filter', 'Last Month', 'Status', 'Active']) press(name);
  expect(await requestsOf(() => press('APPLY'))).toEqual([filtered]);

  expect(await requestsOf(() => type('fit'))).toEqual([]);
  expect(await requestsOf(() => type(''))).toEqual([]);
  press('Add a New Appointment');
  expect(await requestsOf(() => act(() => navigationRef.goBack()))).toEqual([filtered]);

  type('fit');
  const leaveField = () => fireEvent(screen.getByLabelText('Search...'), 'blur');
  expect(await requestsOf(leaveField)).toEqual([`{${kind(4073)},${page('fit')}}`]);
});
