import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, ScrollView } from 'react-native';
import { AnimationSurvey } from './AnimationSurvey';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.useFakeTimers();

const scrollTo = jest.mocked(ScrollView.prototype.scrollTo);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** The counter, the bar's percentage, and the page that the pager last slid to. */
function shown() {
  const [{ x = 0 } = {}] = (scrollTo.mock.lastCall ?? []) as [{ x?: number }?];
  const counter = ['01/04', '02/04', '03/04', '04/04'].find((text) => screen.queryByText(text));
  return [counter, screen.getByLabelText('Progress').props['aria-valuenow'], x / Dimensions.get('window').width + 1];
}

beforeEach(() => {
  scrollTo.mockClear();
  render(<AnimationSurvey />);
});

test.each([
  ['Satisfied', ['02/04', 50, 1], ['02/04', 50, 2]],
  ['Very friendly', ['04/04', 100, 1], ['04/04', 100, 4]],
  ['Slightly often', ['01/04', 100, 1], ['01/04', 25, 1]],
])('"%s" moves the counter at once and the page 200 ms later', (answer, atOnce, later) => {
  fireEvent.press(screen.getByLabelText(answer));
  wait(199);
  expect(shown()).toEqual(atOnce);
  wait(1);
  expect(shown()).toEqual(later);
  expect(screen.getByLabelText(answer)).toBeChecked();
});

test('leaving the screen cancels the pending slide', () => {
  wait(1000);
  fireEvent.press(screen.getByLabelText('Satisfied'));
  screen.unmount();
  wait(199);
  expect(jest.getTimerCount()).toBe(0);
});
