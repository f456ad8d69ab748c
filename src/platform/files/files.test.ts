import { cacheFile } from './files';

const written: string[] = [];

jest.mock('expo-print', () => ({}));
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri = 'file:///cache/signature.png';
    create() {}
    async write(content: string) {
      await new Promise((resolve) => setTimeout(resolve, 10));
      written.push(content);
    }
  },
}));

test('a cached file is whole before its address is used', async () => {
  await cacheFile('signature.png', 'aGVsbG8=');
  expect(written).toEqual(['aGVsbG8=']);
});
