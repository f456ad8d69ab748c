/*
 * Runs the add-photo flow of AddProduct with the camera, the file picker, the upload and the
 * permission request replaced by mocks. The sheet, the photo strip and the code between them are
 * real, so the test covers how a choice travels from a tile to a new photo.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { uploadImageF } from '@/core/files/uploads';
import { pickPhoto, takePhoto } from '@/platform/files/pickFile';
import { requestPermission } from '@/platform/runtimePermission';
import { AddProduct } from './AddProduct';

jest.mock('@/core/files/uploads');
jest.mock('@/platform/files/pickFile');
jest.mock('@/platform/runtimePermission');
// Jest moves this call above the imports, so the factory has to load its module itself.
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.useFakeTimers();

/**
 * Opens the sheet and then presses a label in it. The async act lets pending promises settle
 * before the next press, which must find the sheet already open.
 */
async function addFrom(source: string) {
  for (const label of ['Add Images', source]) await act(async () => void fireEvent.press(screen.getByLabelText(label)));
}

/**
 * Reads the strip in order, filled slots and the empty one alike.
 */
const slots = () => screen.getAllByLabelText(/^(Photo \d|Add Images)$/).map((slot) => slot.props.accessibilityLabel);

test('both sources need the camera permission, and the empty slot stays last', async () => {
  jest.mocked(takePhoto).mockResolvedValue({ uri: 'taken', name: 'taken.jpg', type: 'image/jpeg' });
  jest.mocked(pickPhoto).mockResolvedValue({ uri: 'picked', name: 'picked.jpg', type: 'image/jpeg' });
  jest.mocked(uploadImageF).mockImplementation(async (uri) => `https://files.test/${uri}`);
  render(<AddProduct />);

  jest.mocked(requestPermission).mockResolvedValue(false);
  await addFrom('Gallery');
  expect(requestPermission).toHaveBeenCalledWith('camera');
  expect(pickPhoto).not.toHaveBeenCalled();

  jest.mocked(requestPermission).mockResolvedValue(true);
  // "Close" takes the path without a source, so three rounds give two uploads.
  for (const source of ['Close', 'Gallery', 'Camera']) await addFrom(source);
  expect(jest.mocked(uploadImageF).mock.calls).toEqual([['picked'], ['taken']]);
  expect(slots()).toEqual(['Photo 1', 'Photo 2', 'Add Images']);
});
