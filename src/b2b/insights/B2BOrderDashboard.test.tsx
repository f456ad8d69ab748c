import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { B2BOrderDashboard } from './B2BOrderDashboard';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const Blank = () => null;

/** The last body of each operation. */
const bodies: Record<string, object> = {};

const response = { api_status_id: 200, ExiperyOrdes: 3, data: [{ heading: 'Sales', type: 5 }] };

async function press(role: string, name: string) {
  fireEvent.press(await screen.findByRole(role, { name }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('the counts follow the period and open their list, while the insights stay week on week', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.useFakeTimers({ now: new Date(2026, 11, 26, 12, 30) });
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  global.fetch = jest.fn(async (address, request) => {
    bodies[String(address).replace('https://t.test/', '')] = JSON.parse(String(request?.body));
    return { text: async () => JSON.stringify(response) } as Response;
  });
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Dashboard" component={B2BOrderDashboard} />
        <Stack.Screen name="B2BVoucherList" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('Sales');
  expect(screen.getByText('Good Morning..')).toBeVisible();

  await press('tab', 'Returns');
  await press('button', 'Period, This Month');
  await press('radio', 'Last Month');
  expect(screen.getByText('Sales')).toBeVisible();

  await press('tab', 'Purchase');
  const november = { start_date: '2026-11-01', end_date: '2026-11-30' };
  expect(bodies).toEqual({
    BringCustomerPODashBoardData: november,
    BringCustomerReturnDashboardData: november,
    bring_mobile_brand_insights: { search_text: 'WTD,LWTD' },
  });

  expect(await screen.findByRole('button', { name: '3' })).toHaveTextContent('Expires in 10 days3');
  await press('button', 'Expires in 10 days');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({
    days: 'Last10Days',
    voucherType: 1,
    masterType: 1,
    PType: 'Customer',
    fromDate: '2026-11-11',
    toDate: '2026-11-30',
  });
});
