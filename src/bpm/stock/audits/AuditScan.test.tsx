import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, ToastAndroid, Vibration } from 'react-native';
import type { Screens } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { userData } from '@/core/session/user';
import type { BarcodeLensProps } from '@/platform/camera/barcodeCamera';
import { AuditScan } from './AuditScan';

let mockSee: BarcodeLensProps['onSeen'] | undefined;
jest.mock('@/platform/camera/barcodeCamera', () => ({
  useCameraAccess: () => ({ access: 'granted' }),
  BarcodeLens: ({ onSeen }: BarcodeLensProps) => {
    mockSee = onSeen;
    return null;
  },
}));

const Stack = createNativeStackNavigator<Screens>();
const alert = jest.spyOn(Alert, 'alert');
const toast = jest.spyOn(ToastAndroid, 'show');
const vibrate = jest.spyOn(Vibration, 'vibrate');

/** Returns the bodies that are sent. */
function open(params: Screens['BPMAuditScan'], response: object) {
  const bodies: string[] = [];
  global.fetch = jest.fn(async (_, request) => {
    bodies.push(String(request?.body));
    return { text: async () => JSON.stringify(response) } as Response;
  });
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="BPMAuditScan" component={AuditScan} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return bodies;
}

async function step(action: () => unknown) {
  await act(async () => void action());
  await act(() => jest.advanceTimersByTimeAsync(5000));
}
const see = (code: string) => step(() => mockSee?.(code));
const choose = (label: string) => step(() => alert.mock.lastCall?.[2]?.find(({ text }) => text === label)?.onPress?.());

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation();
  for (const spy of [alert, toast, vibrate]) spy.mockImplementation(() => {});
  const UserData = userData({ CompanyCode: 'DV', StoreGuid: 'own' });
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db', UserData });
});

test('a refused read shows the reason, then the code, and locks the camera', async () => {
  const params = { flag: 'audit', scanType: 'remove', stockAuditId: 7, facilityId: 4 } as const;
  const bodies = open(params, { api_status_id: 500, messages: ['Unknown', 'Other'] });
  await see('0012 ');
  await see('555');
  await choose('YES');
  await choose('OK');
  await choose('OK');
  expect(alert.mock.calls.map(([title]) => title)).toEqual([
    "Remove '0' at starting in  0012  ?",
    'Not Counted! and Unknown',
    '012 ',
  ]);
  expect(vibrate).toHaveBeenCalledWith(1000);
  expect(bodies).toEqual([
    '{"voucher_row_id":7,"search_text":"012 ","scanned_quantity":-1,"origin_facility_id":4,"company_code":"DV","facility_row_id":4}',
  ]);

  await step(() => fireEvent.press(screen.getByText('Touch to scan')));
  await see('0');
  await choose('YES');
  expect(alert.mock.calls[3]?.[0]).toBe("Remove '0' at starting in  0 ?");
  expect(bodies).toHaveLength(1);
});

test.each([
  [{ api_status_id: 200, data: [{ status: 'Received' }] }, ['Stock received successfully!!'], [500]],
  [{ api_status_id: 200, data: [{ status: null }] }, ['Carton already received!!'], [500]],
  [{ api_status_id: 200, data: null }, [], []],
  [{ api_status_id: 404 }, ['Invalid carton!!'], [1000]],
])('a carton is sent trimmed, and %j is reported', async (response, toasts, vibrations) => {
  const bodies = open({ flag: 'grn' }, response);
  await see(' CTN-1 ');
  expect(bodies).toEqual(['{"facility_guid":"own","asn":"CTN-1"}']);
  expect(toast.mock.calls).toEqual(toasts.map((text) => [text, ToastAndroid.LONG]));
  expect(vibrate.mock.calls.flat()).toEqual(vibrations);
});

test('a typed carton that the response leaves out stays in view', async () => {
  open({ flag: 'grn' }, { api_status_id: 200, data: [] });
  await step(() => fireEvent.press(screen.getByLabelText('Enter Barcode')));
  const field = screen.getByPlaceholderText('Enter barcode');
  await step(() => fireEvent(field, 'submitEditing', { nativeEvent: { text: 'CTN-1' } }));
  expect(screen.getByRole('alert')).toHaveTextContent(/CTN-1\s+No confirmation received/);
});
