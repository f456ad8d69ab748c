import { Alert } from 'react-native';
import { storeFile } from './attachments';

const file = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
const url = 'https://cloud.test/a.jpg';

test('files that fail together are each tried again', async () => {
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => void setImmediate(() => buttons?.at(-1)?.onPress?.()));
  const add = () => {
    const upload = jest.fn().mockResolvedValue(url).mockResolvedValueOnce(undefined);
    return storeFile(async () => file, upload, { onUpload() {}, isClosed: () => false });
  };
  expect(await Promise.all([add(), add()])).toEqual([
    { ...file, url },
    { ...file, url },
  ]);
});
