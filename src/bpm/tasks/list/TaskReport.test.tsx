import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { TaskReportFilter } from '../filters';
import { TaskReport } from './TaskReport';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const bodies: object[] = [];

const task = { Id: 7, guid_id: 'g', ProcessName: 'Window', StoreName: 'Riverside', Status: 'Submitted', status_id: 3 };

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  global.fetch = jest.fn(async (_address, request) => {
    bodies.push(JSON.parse(String(request?.body)));
    const response = { api_status_id: 200, Data: [{ ...task, process_type: 3 }], Total: 1 };
    return { text: async () => JSON.stringify(response) } as Response;
  });
});

test('the report requests its tab and period, and a search resets both', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 26, 15, 4, 5) });
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="BPMTaskReport" component={TaskReport as never} />
        <Stack.Screen name="BPMTaskReportFilter" component={TaskReportFilter as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const requested = async (StatusId: number, StartDate: string, EndDate: string, more = {}) => {
    const body = { PageNumber: 1, PageSize: 20, StatusId, StartDate, EndDate, ...more };
    await waitFor(() => expect(bodies.at(-1)).toEqual(body));
  };
  const lastDays = ['11/27/2026 03:04:05 PM', '12/26/2026 03:04:05 PM'] as const;
  await requested(0, ...lastDays);
  await screen.findByText('Tasks(1)');
  expect(screen.getByRole('button', { name: 'T Review' })).toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'Pending_Review' }));
  await requested(3, ...lastDays);

  fireEvent.press(screen.getByRole('button', { name: 'Filter' }));
  fireEvent.press(await screen.findByRole('radio', { name: 'Yesterday' }));
  fireEvent.press(screen.getByRole('tab', { name: 'Status' }));
  fireEvent.press(screen.getByRole('radio', { name: 'Completed' }));
  fireEvent.press(screen.getByRole('button', { name: 'APPLY' }));
  await requested(5, '2026-12-25', '2026-12-25');
  expect(screen.getByRole('tab', { name: 'Completed' })).toBeSelected();

  fireEvent.changeText(screen.getByLabelText('Search...'), 'win');
  await requested(0, ...lastDays, { search_text: 'win' });
  expect(screen.getByRole('tab', { name: 'All' })).toBeSelected();
});
