import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { ScreenProps } from '@/core/navigation/navigation';
import { navigationRef } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { RecordRegister } from './registers';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const bodies: Record<string, unknown>[] = [];
const lastPeriod = { StartDate: '2026-12-01', EndDate: '2026-12-07', FacilityId: 0, SupplierId: 0, StatusId: 2 };

function Filter({ route, navigation }: ScreenProps<'BPMAdminAppointmentListFilter'>) {
  const apply = () => {
    route.params.filterCallBack(lastPeriod);
    navigation.goBack();
  };
  return <Text onPress={apply}>Apply</Text>;
}

beforeEach(() => {
  bodies.length = 0;
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  global.fetch = jest.fn(async (_address, request) => {
    bodies.push(JSON.parse(String(request?.body)));
    const response = { api_status_id: 200, Data: [{ guid_id: 'a', name: 'Fitting', code: 'APT-1' }], total_count: 1 };
    return { text: async () => JSON.stringify(response) } as Response;
  });
});

test('a register opens with its last 30 days, takes a filter, and a search leaves the filter behind', async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="BPMAdminAppointmentList" component={RecordRegister} />
        <Stack.Screen name="BPMAdminAppointmentListFilter" component={Filter as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('Appointment(1)');
  const withTime = expect.stringMatching(/^\d\d\/\d\d\/\d{4} \d\d:\d\d:\d\d [AP]M$/);
  const common = { master_type: 2, voucher_type: 4073, page_number: 1, page_limit: 20 };
  expect(bodies).toEqual([{ ...common, search_text: '', voucher_status: 1, start_date: withTime, end_date: withTime }]);

  fireEvent.press(screen.getByRole('button', { name: 'Filter' }));
  fireEvent.press(screen.getByText('Apply'));
  await waitFor(() => expect(bodies).toHaveLength(2));
  expect(bodies[1]).toMatchObject({ voucher_status: 2, start_date: '2026-12-01', end_date: '2026-12-07' });
  await screen.findByText('Fitting');

  const field = screen.getByLabelText('Search...');
  fireEvent(field, 'blur');
  fireEvent.changeText(field, 'fit');
  expect(bodies).toHaveLength(2);
  fireEvent(field, 'blur');
  await waitFor(() => expect(bodies).toHaveLength(3));
  expect(bodies[2]).toEqual({ ...common, search_text: 'fit' });
});
