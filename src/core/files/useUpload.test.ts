import { act, renderHook } from '@testing-library/react-native';
import { endSessionWork } from '@/core/session/lifetime';
import type { StoredFile } from './attachments';
import { useUpload } from './useUpload';

const file: StoredFile = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg', url: 'https://cloud.test/a.jpg' };

beforeEach(() => jest.useFakeTimers());

test.each([
  ['is added to the form', false, [[file]]],
  ['that was still being picked when the session ended goes nowhere', true, []],
])('a file %s', async (_, hasEnded, added) => {
  const onStored = jest.fn();
  const { result } = renderHook(useUpload);
  let finish = (_file: StoredFile) => {};
  const pick = () =>
    new Promise<StoredFile>((resolve) => {
      finish = resolve;
    });
  act(() => void result.current.upload(pick, onStored));
  if (hasEnded) endSessionWork();
  await act(async () => finish(file));
  expect(onStored.mock.calls).toEqual(added);
});
