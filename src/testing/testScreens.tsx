import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { AuthContext } from '@/core/session/auth';
import { localStore } from '@/platform/storage/localStore';
import { AuthRoot } from '@/shell/AuthRoot';
import { createAuth } from '@/shell/auth';
import { demoFetch } from './demoFetch';
import { applyPreset } from './preset';
import { type AnySamples, casesOf, demoData, type Session, signsInOnWeb } from './samples';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** Renders each of a module's samples under the Android preset, signed in and loaded from the demo backend. */
export function testScreens(samples: AnySamples) {
  let currentSession = '';

  beforeAll(() => {
    jest.useFakeTimers();
    globalThis.fetch = demoFetch;
  });

  test.each(casesOf(samples))('$title renders on Android', async (sample) => {
    const { screen: name, blank, getComponent, app, user, presetsFor, paramsFor } = sample;
    if (currentSession !== `${app} ${user}`) await startSession({ app, user });
    currentSession = `${app} ${user}`;
    for (const preset of presetsFor(demoData(app))) await applyPreset(preset);

    render(
      <AuthContext value={createAuth(() => {})}>
        <NavigationContainer onUnhandledAction={() => {}}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name={name} getComponent={getComponent} initialParams={paramsFor(demoData(app))} />
          </Stack.Navigator>
        </NavigationContainer>
      </AuthContext>,
    );
    const whileLoading = bareTexts([screen.toJSON()].flat());
    await settle();
    const loaded = [screen.toJSON()].flat();

    expect([...whileLoading, ...bareTexts(loaded)]).toEqual([]);
    expect(showsSomething(loaded)).toBe(!blank);
    // Tabs catch their own errors.
    expect(screen.queryByText('This screen could not be shown.')).toBeNull();
  });
}

/** Binds and signs in through the app's own screens; the session outlives them. */
export async function startSession({ app, user }: Session) {
  await localStore.clear();
  render(<AuthRoot />);
  await settle();
  await submit('APP KEY', `demo-${app}`);
  if (user !== 'nobody' && !signsInOnWeb(app)) {
    fireEvent.changeText(screen.getByLabelText('Email / User Id'), `${user}@demo.test`);
    await submit('Password', 'demo');
    expect(await localStore.getItem('SessionToken')).toBeTruthy();
  }
  screen.unmount();
}

async function submit(label: string, text: string) {
  fireEvent.changeText(screen.getByLabelText(label), text);
  fireEvent(screen.getByLabelText(label), 'submitEditing');
  await settle();
}

/** React commits at the end of each `act`, and a commit may start the next request. */
export async function settle() {
  for (let round = 0; round < 5; round++) await act(() => jest.advanceTimersByTimeAsync(100));
}

type Nodes = readonly (ReactTestRendererJSON | string | null)[];

/** Whether there is a text, a labelled element, a picture or a web page. */
function showsSomething(nodes: Nodes): boolean {
  return nodes.some((node) => {
    if (node === null || typeof node === 'string') return Boolean(node?.trim());
    const { source, accessibilityLabel } = node.props;
    return Boolean(source || accessibilityLabel) || showsSomething(node.children ?? []);
  });
}

/** Android crashes on a text outside `Text`; the browser just shows it. */
function bareTexts(nodes: Nodes): string[] {
  return nodes.flatMap((node) => {
    if (node === null || typeof node === 'string') return node ?? [];
    return node.type === 'Text' ? [] : bareTexts(node.children ?? []);
  });
}
