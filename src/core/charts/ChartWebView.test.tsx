import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { ChartWebView } from './ChartWebView';

test('a silent chart counts as failed until it is drawn after all, and a retry loads its page again', () => {
  jest.useFakeTimers();
  render(<ChartWebView config={{}} options={{}} />);
  const page = () => screen.UNSAFE_getByType(WebView);
  const report = (data: string) => act(() => page().props.onMessage({ nativeEvent: { data, url: '' } }));
  const failure = () => screen.queryByText('The chart could not be drawn');

  expect(failure()).toBeNull();
  act(() => jest.advanceTimersByTime(30_000));
  expect(failure()).toBeVisible();
  report('drawn');
  expect(failure()).toBeNull();

  report('failed');
  const failed = page().instance;
  fireEvent.press(screen.getByText('Try again'));
  expect(failure()).toBeNull();
  expect(page().instance).not.toBe(failed);
  jest.useRealTimers();
});
