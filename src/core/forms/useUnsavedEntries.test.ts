import { renderHook } from '@testing-library/react-native';
import { untilNothingPending } from '@/core/backend/pending';
import { useUnsavedEntries } from './useUnsavedEntries';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ addListener: () => () => {} }) }));

test("an update's restart waits until the entries are taken back, saved or left", async () => {
  jest.useFakeTimers();
  const form = await renderHook(useUnsavedEntries<string>, { initialProps: '' });
  const endings = [() => form.rerender(''), () => form.result.current(), () => form.unmount()];
  for (const [index, end] of endings.entries()) {
    await form.rerender(`Entry ${index}`);
    const restart = jest.fn();
    untilNothingPending().then(restart);
    await jest.advanceTimersByTimeAsync(1000);
    expect(restart).not.toHaveBeenCalled();
    await end();
    await jest.advanceTimersByTimeAsync(1000);
    expect(restart).toHaveBeenCalled();
  }
});
