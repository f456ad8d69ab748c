import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigationRef } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { SetGlobalConstants } from '@/core/session/session';
import { FlashList } from '@/platform/ui/FlashList';
import { TicketPicker } from './pickers';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const stores = Array.from({ length: 24 }, (_, index) => ({
  id: index + 1,
  guid_id: `g${index}`,
  name: `Store ${index + 1}`,
}));
const requests: [operation: string, body: unknown][] = [];
const picked = jest.fn();

function Form() {
  const navigation = useNavigation();
  const choose = (params: object) => pick(navigation, 'BPMAddTicketCommonList', params).then(picked);
  return (
    <>
      <Text onPress={() => choose({ pageTitle: 'Hierarchy Facility' })}>Store</Text>
      <Text onPress={() => choose({ pageTitle: 'Ticket Status', currentStatusId: 2, voucherId: 57 })}>Status</Text>
    </>
  );
}

beforeEach(() => {
  requests.length = 0;
  picked.mockClear();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  global.fetch = jest.fn(async (address, request) => {
    const operation = String(address).replace('https://t.test/', '');
    const body = JSON.parse(String(request?.body));
    requests.push([operation, body]);
    const start = (body.PageNumber - 1) * body.PageSize;
    const response =
      operation === 'BringStatusByCurrentStatusId'
        ? [{ status_id: 24, status_name: 'Visit scheduled' }]
        : { api_status_id: 200, Data: stores.slice(start, start + body.PageSize), total_count: stores.length };
    return { text: async () => JSON.stringify(response) } as Response;
  });
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: 'Home' }, { name: 'Form' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={Text} />
        <Stack.Screen name="Form" component={Form} />
        <Stack.Screen name="BPMAddTicketCommonList" component={TicketPicker} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('a store of the second page can be chosen, and a second tap leaves the form open', async () => {
  fireEvent.press(screen.getByText('Store'));
  await screen.findByText('Store 1');
  const list = screen.UNSAFE_getByType(FlashList);
  act(() => list.props.onEndReached());
  await waitFor(() => expect(list.props.data).toHaveLength(24));
  // A list without a size renders only its first rows.
  const row = list.props.renderItem({ item: list.props.data[20], index: 20 });
  act(row.props.onPress);
  act(row.props.onPress);
  await waitFor(() => expect(picked).toHaveBeenCalledWith(stores[20]));
  expect(navigationRef.getCurrentRoute()?.name).toBe('Form');
});

test('a status is requested for the ticket, and comes without an envelope', async () => {
  fireEvent.press(screen.getByText('Status'));
  fireEvent.press(await screen.findByText('Visit scheduled'));
  await waitFor(() => expect(picked).toHaveBeenCalledWith({ status_id: 24, status_name: 'Visit scheduled' }));
  expect(requests).toEqual([
    ['BringStatusByCurrentStatusId', { voucher_type: 98, item_row_id: 2, voucher_row_id: 57 }],
  ]);
});

test('going back resolves with undefined', async () => {
  fireEvent.press(screen.getByText('Store'));
  await screen.findByText('Store 1');
  act(() => navigationRef.goBack());
  await waitFor(() => expect(picked).toHaveBeenCalledWith(undefined));
});
