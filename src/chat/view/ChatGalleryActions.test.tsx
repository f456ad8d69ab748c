import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ChatGalleryActions } from './ChatGalleryActions';

jest.mock('@/platform/runtimePermission', () => ({ requestPermission: async () => true }));
jest.mock('@/platform/files/pickFile', () => ({
  pickPhotos: async () => ['c', 'a', 'b'].map((name) => ({ uri: `file:///${name}.jpg` })),
}));

test('the chosen pictures are sent in the order of choice', async () => {
  const onSend = jest.fn();
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ChatGalleryActions onSend={onSend} />
    </SafeAreaInsetsContext>,
  );
  for (const label of ['Add pictures', 'Choose From Gallery', 'Choose pictures', 'Remove picture 2', 'Send']) {
    fireEvent.press(await screen.findByLabelText(label));
  }
  expect(onSend.mock.calls).toEqual([[[{ image: 'file:///c.jpg' }, { image: 'file:///b.jpg' }]]]);
  expect(screen.queryByText('Camera Roll')).toBeNull();
});
