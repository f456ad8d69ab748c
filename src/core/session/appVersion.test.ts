import { device } from '@/platform/device';
import { openAddress } from '@/platform/links';
import appConfig from '../../../app.config';
import { getAppVersion } from './appVersion';
import { GetGlobalConstants } from './session';

jest.mock('@/platform/links', () => ({ openAddress: jest.fn(async () => true) }));
jest.mock('@/platform/device', () => ({ device: {} }));

test.each([
  ['the build that the code was made for', { age: 0, isEmulator: false }, 0],
  ['another build', { age: 1, isEmulator: false }, 1],
  ['another build on an emulator', { age: 1, isEmulator: true }, 0],
])('%s', async (_, { age, isEmulator }, opened) => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.mocked(openAddress).mockClear();
  Object.assign(device, { buildNumber: GetGlobalConstants().versionCode - age, isEmulator });
  await getAppVersion();
  expect(openAddress).toHaveBeenCalledTimes(opened);
});

test('a build carries the code made for it', () => {
  const { AppVersion, versionCode } = GetGlobalConstants();
  expect([appConfig.version, appConfig.android?.versionCode]).toEqual([AppVersion, versionCode]);
});
