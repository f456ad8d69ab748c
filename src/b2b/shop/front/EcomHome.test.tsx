import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SetGlobalConstants } from '@/core/session/session';
import { EcomHome } from './EcomHome';

const Stack = createNativeStackNavigator<{ EcomHome: undefined }>();

test('a retry keeps loading after the portal lookup, instead of showing the former error', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/' });
  const menuRequests: (() => void)[] = [];
  global.fetch = jest.fn(async (url) => {
    const isMenu = String(url).includes('get_top_widget_menu_by_app_type');
    if (isMenu) await new Promise<void>((resolve) => menuRequests.push(resolve));
    return new Response(JSON.stringify({ api_status_id: isMenu ? 500 : 200, Data: [{ guid_id: 'portal' }] }));
  });
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="EcomHome" component={EcomHome} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(menuRequests).toHaveLength(1));
  await act(async () => menuRequests[0]?.());

  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(menuRequests).toHaveLength(2));
  expect(screen.queryByText('Try again')).toBeNull();

  await act(async () => menuRequests[1]?.());
  await screen.findByText('Try again');
});
