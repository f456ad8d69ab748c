import { printAsync } from 'expo-print';
import { Platform, ToastAndroid } from 'react-native';
import RNShare from 'react-native-share';
import { navigationRef } from '@/core/navigation/navigation';
import { SetGlobalConstants } from '@/core/session/session';
import { phoneFiles } from '@/testing/phoneFiles';
import { outputPdf } from './documentPdf';

jest.mock('react-native-blob-util', () => require('@/testing/phoneFiles').blobUtil);
jest.mock('expo-print', () => ({ printAsync: jest.fn() }));
jest.mock('expo-file-system', () => ({ File: require('@/testing/phoneFiles').CachedFile }));

const invoice = { flag: 'order', guid: 'g-1', number: 'INV-1' } as const;
const pdf = async () => ({ body: '%PDF-1.7' });
const cachedInvoice = /^file:\/\/\/cache\/downloads\/\d+\/INV-1\.pdf$/;
let screen: string;

beforeEach(() => {
  jest.clearAllMocks();
  phoneFiles.reset();
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(30);
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest
    .spyOn(navigationRef, 'getCurrentRoute')
    .mockImplementation(() => ({ key: screen, name: 'POSThanq', params: {} }));
  screen = 'thanks';
  SetGlobalConstants({ GlobalUrl: 'https://t.test', ApiTokenValue: 'token', DBName: 'db' });
});

afterEach(() => jest.useRealTimers());

const outputs = () => jest.mocked(printAsync).mock.calls.length + jest.mocked(RNShare.open).mock.calls.length;
const toasts = () => jest.mocked(ToastAndroid.show).mock.calls.map(([text]) => text);

test('an invoice is fetched with the session, kept among the downloads and printed', async () => {
  phoneFiles.respond = pdf;
  await outputPdf('print', invoice);
  expect(phoneFiles.requests).toMatchObject([
    {
      address: 'https://t.test/get_posorder_data_pdf/g-1/1',
      headers: { Authorization: 'Bearer token', DataBase: 'db' },
    },
  ]);
  expect(phoneFiles.downloads).toEqual(['INV-1.pdf']);
  expect(printAsync).toHaveBeenCalledWith({ uri: expect.stringMatching(cachedInvoice) });
});

test('an invoice is shared as one file, not as a list', async () => {
  phoneFiles.respond = pdf;
  await outputPdf('share', invoice);
  const [options] = jest.mocked(RNShare.open).mock.lastCall ?? [];
  expect(options).toMatchObject({ url: expect.stringMatching(cachedInvoice), type: 'application/pdf' });
  expect(options).not.toHaveProperty('urls');
});

test.each([
  ['offline', () => Promise.reject(new Error('offline')), 'Failed to download'],
  ['refused', async () => ({ status: 400, body: '{"messages":["Invoice not found"]}' }), 'Invoice not found'],
  ['broken', async () => ({ status: 502, body: '%PDF-' }), 'Failed to download'],
])('when the download is %s, the user is told and nothing opens', async (_, respond, message) => {
  phoneFiles.respond = respond;
  await outputPdf('print', invoice);
  await outputPdf('share', invoice);
  expect(toasts()).toEqual([message, message]);
  expect(outputs()).toBe(0);
  expect(phoneFiles.downloads).toEqual([]);
});

test('a download ends when no more bytes arrive', async () => {
  jest.useFakeTimers();
  phoneFiles.respond = () => new Promise(() => {});
  const printing = outputPdf('print', invoice);
  await jest.advanceTimersByTimeAsync(25_000);
  phoneFiles.progress();
  await jest.advanceTimersByTimeAsync(25_000);
  expect(toasts()).toEqual([]);
  await jest.advanceTimersByTimeAsync(5_000);
  await printing;
  expect(toasts()).toEqual(['Failed to download']);
});

test('a late invoice opens nothing over the next screen', async () => {
  phoneFiles.respond = async () => {
    screen = 'next bill';
    return pdf();
  };
  await outputPdf('print', invoice);
  await outputPdf('print', invoice);
  expect(outputs()).toBe(1);
});
