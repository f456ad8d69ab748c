import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { speak } from 'expo-speech';
import { ExpoSpeechRecognitionModule as recogniser } from 'expo-speech-recognition';
import { ToastAndroid } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { requestPermission } from '@/platform/runtimePermission';
import { BotVoiceAction } from './BotVoiceAction';

const mockListeners = new Map<string, (event: object) => void>();

jest.mock('expo-speech', () => ({ speak: jest.fn() }));
jest.mock('@/platform/runtimePermission', () => ({ requestPermission: jest.fn() }));
jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: {
    isRecognitionAvailable: jest.fn(() => true),
    start: jest.fn(),
    abort: jest.fn(),
    addListener(name: string, listener: (event: object) => void) {
      mockListeners.set(name, listener);
      return { remove: () => mockListeners.delete(name) };
    },
  },
}));

const agent = jest.fn();
const [onSendBack, onGetBack] = [jest.fn(), jest.fn()];

async function tapMicrophone({ isAllowed = true, response = {} }) {
  jest.clearAllMocks();
  jest.mocked(requestPermission).mockResolvedValue(isAllowed);
  globalThis.fetch = agent.mockImplementation(async () => new Response(JSON.stringify(response)));
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <BotVoiceAction onSendBack={onSendBack} onGetBack={onGetBack} />
    </SafeAreaInsetsContext>,
  );
  await act(async () => fireEvent.press(screen.getByLabelText('Speak')));
}

test.each([
  [{ queryResult: { queryText: 'deals', fulfillmentText: 'Two today' } }, 'Two today', [['Two today']]],
  [{}, 'No Search results, Please contact adminstrator', []],
])('a spoken question with the response %j is answered aloud', async (response, spoken, handedBack) => {
  await tapMicrophone({ response });
  expect(recogniser.start).toHaveBeenCalledWith({ lang: 'en-US' });
  mockListeners.get('result')?.({ isFinal: true, results: [{ transcript: 'deals' }, { transcript: 'meals' }] });
  await waitFor(() => expect(speak).toHaveBeenCalledWith(spoken));
  expect(onSendBack.mock.calls).toEqual([['deals']]);
  expect(onGetBack.mock.calls).toEqual(handedBack);

  const context = (name: string) => ({ name: expect.stringMatching(`/contexts/${name}$`), lifespanCount: 1 });
  expect(agent.mock.calls.map(([, { body }]) => JSON.parse(body))).toMatchObject([
    { queryInput: { event: { name: 'WELCOME' } }, queryParams: { contexts: [context('deals'), context('config')] } },
    { queryInput: { text: { text: 'deals' } }, queryParams: { contexts: [context('config')] } },
  ]);
});

test('a refused microphone starts nothing, and unmounting releases the recogniser', async () => {
  await tapMicrophone({ isAllowed: false });
  expect(recogniser.start).not.toHaveBeenCalled();
  screen.unmount();
  expect(recogniser.abort).toHaveBeenCalled();
  expect(mockListeners.size).toBe(0);
});

test('a phone without a speech service says so', async () => {
  jest.mocked(recogniser.isRecognitionAvailable).mockReturnValueOnce(false);
  await tapMicrophone({});
  expect(recogniser.start).not.toHaveBeenCalled();
  expect(ToastAndroid.show).toHaveBeenCalledWith('This phone has no speech service', ToastAndroid.LONG);
});
